import type { ReactNode } from 'react';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { LoadError } from '@/navigation/page/LoadError/LoadError';
import { useHasFailed } from '@/state/query/useHasFailed';

type QueryState<T> = {
  data: T;
  /** The number of failed attempts while the query is being retried. */
  failureCount?: number;
  isError: boolean;
  refetch: (options?: { throwOnError?: boolean }) => Promise<unknown>;
};

type Props<T> = {
  query: QueryState<T>;
  children: (data: NonNullable<T>) => ReactNode;
  /** Rendered until the first response; usually a skeleton of the content. */
  loading?: ReactNode;
  /** Rendered if there is no data. Without this prop, an empty response counts as a failure. */
  empty?: ReactNode;
  isEmpty?: (data: NonNullable<T>) => boolean;
  /** Replaces the default error message. */
  failed?: (retry: () => Promise<unknown>) => ReactNode;
  /** The space above the error message. */
  topPadding?: number;
};

/**
 * Renders a query's data, or its state without data: loading, empty, or failed with "Retry". Data stays visible when a
 * later fetch fails. The error message already appears while the app retries the query, so that the shopper can press
 * "Retry" during a long wait.
 *
 *     const orders = useDefinedPagedQuery(ordersQuery());
 *     <QueryContent query={orders} empty={<NoOrders />} isEmpty={({ pages }) => !pages[0]?.edges?.length}>
 *       {(data) => <OrderList orders={data} />}
 *     </QueryContent>
 */
export function QueryContent<T>({ query, children, empty, failed, isEmpty, loading, topPadding }: Props<T>) {
  const { data } = query;
  const hasFailed = useHasFailed(query);
  if (data !== undefined && data !== null) return isEmpty?.(data) ? empty : children(data);
  const isMissing = data === null && empty === undefined;
  if (hasFailed || isMissing) {
    const retry = () => query.refetch({ throwOnError: true });
    return failed?.(retry) ?? <LoadError hideHeader onRetryPress={retry} topPadding={topPadding} />;
  }
  return data === null ? empty : (loading ?? <LoadingScreen />);
}
