import { copyText } from '@platform/device/clipboard';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { voskOrderQuery } from '@/backend/loyalty/queries/orders';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { Gap } from '@/components/ui/Gap';
import { Pressable } from '@/components/ui/Pressable';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { showToast } from '@/components/ui/showToast/showToast';
import { Text } from '@/components/ui/Text/Text';
import { useThrottledRefresh } from '@/components/ui/useMinimumInterval/useThrottledRefresh';
import { formatTime, useAppTimezone } from '@/core/dates/appTimezone';
import { logError } from '@/core/logging/console';
import { removeNonAlphaNumeric } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import type { VoskOrder } from '@/records/loyalty/records.generated';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { RecentlyViewedProductCarousel } from '@/screens/product/carousel/RecentlyViewedProductCarousel';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getDisplayLines } from './displayLines';
import { OrderActions } from './OrderActions';
import { OrderFeed } from './OrderFeed';
import { OrderLine } from './OrderLine';
import { OrderSummary } from './OrderSummary';
import { getRegionAndStore } from './regionAndStore';
import { useWondermentOrderQuery, type WondermentOrder } from './tracking';

type Params = { orderId: string; orderNumber?: string; shopifyId?: string };

/** The screen of one order, which every tab can open. */
export default function OrderDetails({ params }: { params: Params }) {
  const { orderId, orderNumber, shopifyId } = params;
  const navigation = useNavigation();
  const ids = {
    orderId: removeNonAlphaNumeric(orderId),
    shopifyId: removeNonAlphaNumeric(shopifyId ?? ''),
  };
  const query = useDefinedQuery(voskOrderQuery(ids));
  const order = query.data;
  const { region, store } = getRegionAndStore(order);
  const tracking = useWondermentOrderQuery({
    orderNumber: orderNumber ?? order?.orderNumber ?? '',
    region,
    store,
  });
  const displayNumber = orderNumber || order?.orderNumber || shopifyId || orderId;

  useEffect(() => {
    // For the header. Not before the order has loaded, since `displayNumber` may be its ID until then.
    if (order && displayNumber !== orderNumber) navigation.setParams({ orderNumber: displayNumber });
  }, [displayNumber, navigation, order, orderNumber]);

  const refresh = useThrottledRefresh(() => Promise.all([query.refetch(), tracking.refetch()]));

  return (
    <ScreenWrapper onRefresh={refresh} showTopDivider>
      <MembersOnly>
        <QueryContent query={query}>
          {(loadedOrder) => (
            <Order orderNumber={displayNumber} voskOrder={loadedOrder} wondermentOrder={tracking.data} />
          )}
        </QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}

type OrderProps = {
  orderNumber: string;
  voskOrder: VoskOrder;
  wondermentOrder?: WondermentOrder | null;
};

function getStatus(order: VoskOrder): 'Refunded' | 'Fulfilled' | 'Pending' {
  if (order.financialStatus === 'REFUNDED') return 'Refunded';
  return order.fulfillmentStatus === 'FULFILLED' ? 'Fulfilled' : 'Pending';
}

async function copyNumber(orderNumber?: string | null): Promise<void> {
  if (!orderNumber) return;
  try {
    await copyText(orderNumber);
    showToast({ type: 'success', text2: i18n.string(keys.myOrderDetails.orderNumberCopied) });
  } catch (error) {
    logError(error);
  }
}

function Order({ orderNumber, voskOrder, wondermentOrder }: OrderProps) {
  const tierTextColor = useTierTextColor();
  const date = formatTime(voskOrder.orderedAt, useAppTimezone(), 'MMMM DD, YYYY h:mma');
  const { myOrderDetails } = keys;
  const status = getStatus(voskOrder);
  const lines = getDisplayLines(voskOrder, wondermentOrder);
  return (
    <>
      <View style={styles.page}>
        <Text color={tierTextColor} type="proxima-bold-xs">
          {i18n.string(myOrderDetails.status, { status })}
        </Text>
        <Gap height={8} />
        <Pressable accessibilityRole="button" hitSlop={8} onPress={() => copyNumber(voskOrder.orderNumber)}>
          <Text type="georgia-2xl">{i18n.string(myOrderDetails.orderNumber, { id: orderNumber })}</Text>
        </Pressable>
        {date && (
          <Text style={styles.date} type="base-xs">
            {i18n.string(myOrderDetails.orderPlaced, { date })}
          </Text>
        )}
        <OrderActions orderNumber={orderNumber} voskOrder={voskOrder} wondermentOrder={wondermentOrder} />
        {lines.length > 0 && (
          <View style={styles.lines}>
            {lines.map((line) => (
              <OrderLine isRefunded={status === 'Refunded'} key={line.id} line={line} />
            ))}
          </View>
        )}
        <OrderSummary voskOrder={voskOrder} />
      </View>
      <Gap height={20} />
      <OrderFeed />
      <RecentlyViewedProductCarousel />
      <Gap height={60} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20 },
  date: { marginTop: 4 },
  lines: { gap: 12, marginTop: 28 },
});
