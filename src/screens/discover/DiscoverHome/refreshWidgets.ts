import type { Query } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';

const hasFailed = ({ state }: Query): boolean => state.status === 'error';

/**
 * Asks anew for what the app's own widgets in the feed could not get, and for what is out of date. Whatever is on show
 * stays until the answer is there.
 */
export async function refreshWidgets(): Promise<void> {
  // A widget that is scrolled out of reach would not ask again for what has failed.
  queryClient.removeQueries({
    predicate: (query) => hasFailed(query) && query.state.data === undefined,
    type: 'inactive',
  });
  await queryClient.refetchQueries({
    predicate: (query) => hasFailed(query) || query.isStale(),
    type: 'active',
  });
}
