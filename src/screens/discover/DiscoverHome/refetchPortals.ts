import type { Query } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';

const hasFailed = ({ state }: Query): boolean => state.status === 'error';

/**
 * Refetches the failed and stale queries of all open screens, such as those of the feed's portals. Old data stays
 * visible until the response arrives.
 */
export async function refetchPortals(): Promise<void> {
  // Otherwise a portal that mounts again would not refetch while its service is busy.
  queryClient.removeQueries({
    predicate: (query) => hasFailed(query) && query.state.data === undefined,
    type: 'inactive',
  });
  await queryClient.refetchQueries({
    predicate: (query) => hasFailed(query) || query.isStale(),
    type: 'active',
  });
}
