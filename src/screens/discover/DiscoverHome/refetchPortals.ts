import type { Query } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';

const hasFailed = ({ state }: Query): boolean => state.status === 'error';

/**
 * Refetches the data of the app's portals in the feed, if it is missing or stale. Old data stays visible until the
 * response arrives.
 */
export async function refetchPortals(): Promise<void> {
  // An unmounted portal fetches its data again only if the failed query is removed.
  queryClient.removeQueries({
    predicate: (query) => hasFailed(query) && query.state.data === undefined,
    type: 'inactive',
  });
  await queryClient.refetchQueries({
    predicate: (query) => hasFailed(query) || query.isStale(),
    type: 'active',
  });
}
