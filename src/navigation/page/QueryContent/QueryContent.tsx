import type { ReactNode } from 'react';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { noteReturn } from '@/core/query/returns';
import { useDebouncedValue } from '@/core/utilities/useDebouncedValue';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { endWaits } from '@/state/query/endWaits';

const PATIENCE_MS = ONE_SECOND_IN_MS;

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
  const { data, failureCount = 0 } = query;
  const hasStumbled = failureCount > 0;
  const isSlow = useDebouncedValue(hasStumbled, PATIENCE_MS) && hasStumbled;
  if (data !== undefined && data !== null) return isEmpty?.(data) ? empty : children(data);
  const isMissing = data === null && empty === undefined;
  // The second attempt follows at once: only when that takes its time, or fails, too, is there a wait to tell of.
  const isWaiting = isSlow || failureCount > 1;
  if (query.isError || isWaiting || isMissing) {
    const retry = () => {
      void endWaits();
      const answer = query.refetch({ throwOnError: true });
      // More may be missing than what this part waits for.
      noteReturn();
      return answer;
    };
    return failed?.(retry) ?? <Error503 hideHeader onRetryPress={retry} topPadding={topPadding} />;
  }
  return data === null ? empty : (loading ?? <LoadingScreen />);
}
