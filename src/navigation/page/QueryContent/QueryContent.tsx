import type { ReactNode } from 'react';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { Error503 } from '@/navigation/page/Error503/Error503';

/** As much of a query's state as it takes. */
export type QueryState<T> = {
  data: T;
  /** Attempts that have failed while others go on. */
  failureCount?: number;
  isError: boolean;
  refetch: (options?: { throwOnError?: boolean }) => Promise<unknown>;
};

type Props<T> = {
  query: QueryState<T>;
  children: (data: NonNullable<T>) => ReactNode;
  /** Drawn while the first answer is on its way: a skeleton in the content's shape, if there is one. */
  loading?: ReactNode;
  /** Drawn when there is nothing to show. Where there is always something, nothing is a failure. */
  empty?: ReactNode;
  isEmpty?: (data: NonNullable<T>) => boolean;
  /** Drawn in place of the usual notice of a failure. */
  failed?: (retry: () => Promise<unknown>) => ReactNode;
  /** Above the notice of a failure. */
  topPadding?: number;
};

/**
 * What a screen shows of a query. Data that is there stays, also when a later fetch fails; without any, the shopper is
 * told as soon as there is a wait, and can try again while further attempts go on.
 *
 *     <QueryContent query={useDefinedPages(ordersQuery())} empty={<NoOrders />} isEmpty={({ pages }) => !pages[0]?.edges?.length}>
 *       {(orders) => <OrderList orders={orders} />}
 *     </QueryContent>
 */
export function QueryContent<T>({ query, children, empty, failed, isEmpty, loading, topPadding }: Props<T>) {
  const { data } = query;
  if (data !== undefined && data !== null) return isEmpty?.(data) ? empty : children(data);
  const isMissing = data === null && empty === undefined;
  // The second attempt follows at once: only when that fails, too, is there a wait to tell of.
  const isWaiting = (query.failureCount ?? 0) > 1;
  if (query.isError || isWaiting || isMissing) {
    const retry = () => query.refetch({ throwOnError: true });
    return failed?.(retry) ?? <Error503 hideHeader onRetryPress={retry} topPadding={topPadding} />;
  }
  return data === null ? empty : (loading ?? <LoadingScreen />);
}
