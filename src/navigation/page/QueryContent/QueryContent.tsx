import type { ReactNode } from 'react';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { Error503 } from '@/navigation/page/Error503/Error503';

/** As much of a query's state as it takes. */
type QueryState<T> = {
  data: T | null | undefined;
  isError: boolean;
  isLoading: boolean;
  refetch: (options?: { throwOnError?: boolean }) => Promise<unknown>;
};

type Props<T> = {
  query: QueryState<T>;
  children: (data: T) => ReactNode;
  /** Drawn while the first answer is on its way: a skeleton in the content's shape, if there is one. */
  loading?: ReactNode;
  /** Drawn when there is nothing to show. */
  empty?: ReactNode;
  isEmpty?: (data: T) => boolean;
  /** Above the notice of a failure. */
  topPadding?: number;
};

/**
 * What a screen shows of a query. Data that is there stays, also when a later fetch fails; without any, the shopper is
 * told, and can try again.
 *
 *     <QueryContent query={useDefinedPages(ordersQuery())} empty={<NoOrders />} isEmpty={({ pages }) => !pages[0]?.edges?.length}>
 *       {(orders) => <OrderList orders={orders} />}
 *     </QueryContent>
 */
export function QueryContent<T>({ query, children, empty, isEmpty, loading, topPadding }: Props<T>) {
  const { data } = query;
  if (data !== undefined && data !== null) return isEmpty?.(data) ? empty : children(data);
  if (query.isError) {
    const retry = () => query.refetch({ throwOnError: true });
    return <Error503 hideHeader onRetryPress={retry} topPadding={topPadding} />;
  }
  return query.isLoading ? (loading ?? <LoadingScreen />) : empty;
}
