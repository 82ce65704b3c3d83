import { queryClient } from '@/core/query/queryClient';

/** Queries that have failed wait longer and longer before they ask again. Whoever asks anew should not wait with them. */
export const endWaits = (): Promise<void> =>
  queryClient.cancelQueries({
    fetchStatus: 'fetching',
    predicate: ({ state }) => state.fetchFailureCount > 0,
  });
