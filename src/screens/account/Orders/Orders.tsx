import { voskOrdersQuery } from '@/backend/loyalty/queries/orders';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { useSpacedRefresh } from '@/components/ui/useMinimumDelay/useSpacedRefresh';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { refetchInfiniteQuery } from '@/state/query/refetchInfiniteQuery';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { OrdersComponent } from './OrdersComponent';

/** Everything that the member has bought, online and in stores. */
export default function Orders() {
  const { data, isError, isLoading, queryKey, refetch } = useDefinedPages(voskOrdersQuery());
  const reload = (throwOnError = false) =>
    refetchInfiniteQuery({ data, queryKey, refetchFn: () => refetch({ throwOnError }) });
  const refresh = useSpacedRefresh(reload);
  return (
    <MemberPage
      hasFailed={isError}
      isLoading={isLoading}
      onRefresh={refresh}
      onRetry={() => reload(true)}
      sentryLabel={i18n.string(keys.screenIds.myOrders)}
      title={i18n.string(keys.screenTitles.orderHistory)}
    >
      {data ? <OrdersComponent /> : <LoadingScreen />}
    </MemberPage>
  );
}
