import { voskOrdersQuery } from '@/backend/loyalty/queries/orders';
import { Error503 } from '@/components/ui/Error503/Error503';
import { Gap } from '@/components/ui/Gap/Gap';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { i18n, keys } from '@/i18n/i18n';
import { LoyaltyHeader } from '@/screens/id/LoyaltyHeader/LoyaltyHeader';
import { refetchInfiniteQuery } from '@/state/query/refetchInfiniteQuery';
import { useDefinedPages } from '@/state/query/useDefinedPages';
import { useSpacedRefresh } from '../useSpacedRefresh';
import { OrdersComponent } from './OrdersComponent';

/** Everything that the member has bought, online and in stores. */
export default function Orders() {
  const { data, isError, isLoading, queryKey, refetch } = useDefinedPages(voskOrdersQuery());
  const refresh = useSpacedRefresh(() => refetchInfiniteQuery({ data, queryKey, refetchFn: refetch }));
  const retry = () =>
    refetchInfiniteQuery({ data, queryKey, refetchFn: () => refetch({ throwOnError: true }) });

  return (
    <ScreenWrapper
      scroll={false}
      sentryLabel={i18n.string(keys.screenIds.myOrders)}
      theme="dark"
      wrapInSafeArea
    >
      {isError ? (
        <Error503 loading={isLoading} onRetryPress={retry} />
      ) : (
        <>
          <LoyaltyHeader title={i18n.string(keys.screenTitles.orderHistory)} />
          <ScrollView onRefresh={refresh}>
            {data ? <OrdersComponent /> : <LoadingScreen />}
            <Gap height={86} />
          </ScrollView>
        </>
      )}
    </ScreenWrapper>
  );
}
