import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { queryClient } from '@/core/query/queryClient';
import { refetchStaleData } from '@/core/query/resume';
import { SessionOverError } from '@/core/session/session';
import { defineQuery, type RefetchMode } from '@/state/query/defineQuery';
import { markQueriesStale } from '@/state/query/invalidateQueries';
import * as customerAccount from './customerAccount';

/** The keys of queries whose products depend on the customer's tags. */
const FILTERED_KEYS = ['product-index', 'product-index-search', 'products'].map((name) => ['shopify', name]);

async function fetchTags(): Promise<string[]> {
  const tags = await customerAccount.requestCustomerTags();
  const { queryKey, read } = customerTagsQuery();
  const cached = read();
  // Lists that were loaded without the tags lack the products for members.
  const haveChanged = cached
    ? cached.join() !== tags.join()
    : queryClient.getQueryState(queryKey)?.errorUpdateCount;
  if (haveChanged) {
    markQueriesStale(...FILTERED_KEYS);
    refetchStaleData();
  }
  return tags;
}

/** The customer's tags, which give access to products for members. When they change, product lists are refetched. */
export const customerTagsQuery = defineQuery(() => ({
  key: ['shopify', 'customer-tags'],
  fetch: fetchTags,
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));

/** Returns the customer's tags, or undefined for a signed-out shopper. Refetches stale tags. */
export function fetchCustomerTags(options?: { refetch?: RefetchMode }) {
  const { fetch, queryKey } = customerTagsQuery();
  const isInvalidated = queryClient.getQueryState(queryKey)?.isInvalidated;
  return fetch({ refetch: isInvalidated ? 'always' : 'auto', ...options });
}

/**
 * Returns the tags that filter product lists. While they are refetched, or if that fails, returns the cached ones, so
 * that the shop stays open. If the tags have changed, the lists are refetched.
 */
export async function fetchCustomerTagsOrCached() {
  const { queryKey, read } = customerTagsQuery();
  const cached = read();
  if (cached && queryClient.getQueryState(queryKey)?.fetchStatus === 'fetching') return cached;
  try {
    return await fetchCustomerTags();
  } catch (error) {
    if (error instanceof SessionOverError) throw error;
    logError(error);
    return read() ?? [];
  }
}
