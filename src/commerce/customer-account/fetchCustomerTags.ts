import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { queryClient } from '@/core/query/queryClient';
import { SessionOver } from '@/core/session/session';
import { defineQuery, type RefetchMode } from '@/state/query/defineQuery';
import { refetchVisibleQueries } from '@/state/query/invalidateQueries';
import { customerAccountDataSourcePromise } from './dataSource';

/** Queries whose products depend on the customer's tags. */
const FILTERED_LISTS = ['product-index', 'product-index-search', 'products'].map((name) => ['shopify', name]);

async function readTags(): Promise<string[]> {
  const tags = await (await customerAccountDataSourcePromise()).fetchCustomerTags();
  const { queryKey, read } = customerTagsQuery();
  const known = read();
  // Lists that were read without the tags lack the products for members.
  const isNews = known ? known.join() !== tags.join() : queryClient.getQueryState(queryKey)?.errorUpdateCount;
  if (isNews) void refetchVisibleQueries(...FILTERED_LISTS);
  return tags;
}

/**
 * The signed-in customer's tags, which give access to products for members. When they change, lists of products are
 * fetched again.
 */
export const customerTagsQuery = defineQuery(() => ({
  key: ['shopify', 'customer-tags'],
  fetch: readTags,
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));

/**
 * The customer's tags for code outside of screens; nothing for a signed-out shopper. Invalidated tags are fetched
 * again.
 */
export function fetchCustomerTags(options?: { refetch?: RefetchMode }) {
  const { fetch, queryKey } = customerTagsQuery();
  const isOutdated = queryClient.getQueryState(queryKey)?.isInvalidated;
  return fetch({ refetch: isOutdated ? 'always' : 'auto', ...options });
}

/**
 * The tags by which lists of products are filtered. While they are read again, or if they can't be read, the last known
 * ones are used, so that the shop stays open. If the answer has others, the lists are fetched again.
 */
export async function fetchFilterTags() {
  const { queryKey, read } = customerTagsQuery();
  const known = read();
  if (known && queryClient.getQueryState(queryKey)?.fetchStatus === 'fetching') return known;
  try {
    return await fetchCustomerTags();
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    logError(error);
    return read() ?? [];
  }
}
