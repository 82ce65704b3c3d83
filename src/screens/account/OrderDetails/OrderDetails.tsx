import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { voskOrderQuery } from '@/backend/loyalty/queries/orders';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useSpacedRefresh } from '@/components/ui/useMinimumDelay/useSpacedRefresh';
import { removeNonAlphaNumeric } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { useWondermentOrderQuery } from '@/screens/account/tracking/useWondermentOrderQuery';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { OrderDetailsComponent } from './OrderDetailsComponent';
import { getRegionAndStore } from './regionAndStore';

type Props = { params: { orderId: string; orderNumber?: string; shopifyId?: string } };

/** An order, which every tab can show. */
export default function OrderDetails({ params }: Props) {
  const { orderId, orderNumber, shopifyId } = params;
  const navigation = useNavigation();
  const ids = {
    orderId: removeNonAlphaNumeric(orderId),
    shopifyId: removeNonAlphaNumeric(shopifyId ?? ''),
  };
  const { data: order, isError, isPending, refetch } = useDefinedQuery(voskOrderQuery(ids));
  const { region, store } = getRegionAndStore(order);
  const tracking = useWondermentOrderQuery({
    enabled: Boolean(region && store),
    orderNumber: orderNumber ?? order?.orderNumber ?? '',
    region,
    store,
  });
  // An order that could not be read must not pass for one that is pending.
  const hasFailed = isError && !order;
  const isReady = !isPending && !tracking.isLoading;
  const displayNumber = orderNumber || order?.orderNumber || shopifyId || orderId;

  useEffect(() => {
    // The title tells it too. Until the order is known, its id must not pass for its number.
    if (order && displayNumber !== orderNumber) navigation.setParams({ orderNumber: displayNumber });
  }, [displayNumber, navigation, order, orderNumber]);

  const refresh = useSpacedRefresh(async () => {
    await tracking.refetch();
    await refetch();
  });

  return (
    <ScreenWrapper
      onRefresh={refresh}
      scroll={!hasFailed}
      sentryLabel={i18n.string(keys.screenIds.myOrderDetails)}
      showTopDivider
      theme="dark"
    >
      <MembersOnly>
        {hasFailed && <Error503 hideHeader onRetryPress={() => refetch({ throwOnError: true })} />}
        {!hasFailed && !isReady && <LoadingScreen />}
        {!hasFailed && isReady && (
          <OrderDetailsComponent
            orderNumber={displayNumber}
            voskOrder={order}
            wondermentOrder={tracking.data}
          />
        )}
      </MembersOnly>
    </ScreenWrapper>
  );
}
