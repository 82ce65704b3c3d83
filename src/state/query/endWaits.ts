import { queryClient } from '@/core/query/queryClient';

/** Ends the growing waits between the attempts of failed queries, for a shopper who asks again. */
export const endWaits = (): Promise<void> =>
  queryClient.cancelQueries({
    fetchStatus: 'fetching',
    predicate: ({ state }) => state.fetchFailureCount > 0,
  });
