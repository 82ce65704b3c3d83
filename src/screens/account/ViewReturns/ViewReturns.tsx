import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { voskOrderQuery } from '@/backend/loyalty/queries/orders';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useThrottledRefresh } from '@/components/ui/useMinimumDelay/useThrottledRefresh';
import { removeNonAlphaNumeric } from '@/core/utilities/text';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { ViewReturnsComponent } from './ViewReturnsComponent';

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
          empty={<Error503 hideHeader onRetryPress={order.refetch} />}
          isEmpty={({ returns }) => !returns?.length}
          query={order}
        >
          {({ returns }) => <ViewReturnsComponent returns={returns ?? []} />}
        </QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}
