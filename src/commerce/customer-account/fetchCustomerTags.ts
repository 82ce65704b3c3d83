import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { queryClient } from '@/core/query/queryClient';
import { SessionOver } from '@/core/session/session';
import { defineQuery } from '@/state/query/defineQuery';
import type { RefetchMode } from '@/state/query/fetchQuery';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { customerAccountDataSourcePromise } from './dataSource';

/** Lists that leave out what the customer's tags don't open. */
const FILTERED_LISTS = ['product-index', 'product-index-search', 'products'].map((name) => ['shopify', name]);

async function readTags(): Promise<string[]> {
  const tags = await (await customerAccountDataSourcePromise()).fetchCustomerTags();
  const { queryKey, read } = customerTagsQuery();
  const known = read();
  // Lists that were read while the tags could not be had lack what they open.
  const isNews = known ? known.join() !== tags.join() : queryClient.getQueryState(queryKey)?.errorUpdateCount;
  if (isNews) void invalidateQueries(...FILTERED_LISTS);
  return tags;
}

/** The signed-in customer's tags, which open products kept for members. With them the lists of products change. */
export const customerTagsQuery = defineQuery(() => ({
  key: ['shopify', 'customer-tags'],
  fetch: readTags,
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));

/** For code outside the screens; nothing for a signed-out shopper. Tags that were marked as out of date are read anew. */
export function fetchCustomerTags(options?: { refetch?: RefetchMode }) {
  const { fetch, queryKey } = customerTagsQuery();
  const isOutdated = queryClient.getQueryState(queryKey)?.isInvalidated;
  return fetch({ refetch: isOutdated ? 'always' : 'auto', ...options });
}

/** What lists of products are filtered by: what is known of the tags while they can't be read, so that the shop stays open. */
export async function fetchFilterTags() {
  try {
    return await fetchCustomerTags();
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    logError(error);
    return customerTagsQuery().read() ?? [];
  }
}
