import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { voskOrderQuery } from '@/backend/loyalty/queries/orders';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { useThrottledRefresh } from '@/components/ui/useMinimumInterval/useThrottledRefresh';
import { removeNonAlphaNumeric } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { LoadError } from '@/navigation/page/LoadError/LoadError';
import { QueryContent } from '@/navigation/page/QueryContent';
import type { Return } from '@/records/loyalty/records.generated';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { ReturnedProduct } from './ReturnedProduct';

export default function ViewReturns({ params }: { params: { orderId: string; orderNumber?: string } }) {
  const navigation = useNavigation();
  const order = useDefinedQuery(voskOrderQuery({ orderId: removeNonAlphaNumeric(params.orderId) }));
  const orderNumber = order.data?.orderNumber;

  useEffect(() => {
    if (orderNumber && orderNumber !== params.orderNumber) navigation.setParams({ orderNumber });
  }, [navigation, orderNumber, params.orderNumber]);

  return (
    <ScreenWrapper onRefresh={useThrottledRefresh(order.refetch)} showTopDivider>
      <MembersOnly>
        <QueryContent
          empty={<LoadError hideHeader onRetryPress={order.refetch} />}
          isEmpty={({ returns }) => !returns?.length}
          query={order}
        >
          {({ returns }) => <Returns returns={returns ?? []} />}
        </QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}

function Section({ returns, title }: { returns: readonly Return[]; title: string }) {
  if (returns.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" fontWeight="bold" style={styles.title} type="base-lg">
        {title}
      </Text>
      {returns.flatMap((entry) =>
        (entry.returnLineItems?.length ? entry.returnLineItems : [undefined]).map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same product may be returned twice.
          <ReturnedProduct entry={entry} key={`${entry.rmaNumber}-${line?.sku}-${index}`} line={line} />
        )),
      )}
    </View>
  );
}

/** An order's returns: pending ones first, then the completed ones. */
function Returns({ returns }: { returns: readonly Return[] }) {
  const strings = keys.myOrderDetails.returns;
  return (
    <View style={styles.page}>
      <Section returns={returns.filter(({ closed }) => !closed)} title={i18n.string(strings.pending)} />
      <Section returns={returns.filter(({ closed }) => closed)} title={i18n.string(strings.completed)} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 20 },
  section: { gap: 2 },
  title: { textDecorationLine: 'underline' },
});
