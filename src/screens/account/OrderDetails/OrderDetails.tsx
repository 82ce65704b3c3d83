import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { voskOrderQuery } from '@/backend/loyalty/queries/orders';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useThrottledRefresh } from '@/components/ui/useMinimumDelay/useThrottledRefresh';
import { removeNonAlphaNumeric } from '@/core/utilities/text';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { useWondermentOrderQuery } from '@/screens/account/tracking/useWondermentOrderQuery';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { OrderDetailsComponent } from './OrderDetailsComponent';
import { getRegionAndStore } from './regionAndStore';

type Props = { params: { orderId: string; orderNumber?: string; shopifyId?: string } };

/** The screen of one order, which every tab can open. */
export default function OrderDetails({ params }: Props) {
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
    enabled: Boolean(region && store),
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
            <OrderDetailsComponent
              orderNumber={displayNumber}
              voskOrder={loadedOrder}
              wondermentOrder={tracking.data}
            />
          )}
        </QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}
