import { queryClient } from '@/core/query/queryClient';

type Previous = { queryHash: string };

/**
 * Goes on showing a list while the next one loads. One that is no longer in the cache was dropped at sign-out, and must
 * not be shown to the next customer.
 */
export const keepCached = <T>(data: T | undefined, previous: Previous | undefined): T | undefined =>
  previous && queryClient.getQueryCache().get(previous.queryHash) === previous ? data : undefined;
