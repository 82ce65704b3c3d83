import { queryClient } from '@/core/query/queryClient';

type Previous = { queryHash: string };

/**
 * Keeps a list visible while a longer one loads. A list that has left the cache was dropped at sign-out, and must not
 * be shown to the next customer.
 */
export const keepCached = <T>(data: T | undefined, previous: Previous | undefined): T | undefined =>
  previous && queryClient.getQueryCache().get(previous.queryHash) === previous ? data : undefined;
