import { voskOrdersQuery } from '@/backend/loyalty/queries/orders';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { useSpacedRefresh } from '@/components/ui/useMinimumDelay/useSpacedRefresh';
import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { OrdersComponent } from './OrdersComponent';

/** Everything that the member has bought, online and in stores. */
export default function Orders() {
  const { data, isError, isLoading, reload } = useDefinedPages(voskOrdersQuery());
  const refresh = useSpacedRefresh(reload);
  return (
    <MemberPage
      hasFailed={isError}
      isLoading={isLoading}
      onRefresh={refresh}
      onRetry={() => reload({ throwOnError: true })}
      sentryLabel={i18n.string(keys.screenIds.myOrders)}
      title={i18n.string(keys.screenTitles.orderHistory)}
    >
      {data ? <OrdersComponent /> : <LoadingScreen />}
    </MemberPage>
  );
}
