import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { queryClient } from '@/core/query/queryClient';
import { defineQuery } from '@/state/query/defineQuery';
import type { RefetchMode } from '@/state/query/fetchQuery';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { customerAccountDataSourcePromise } from './dataSource';

/** Lists that leave out what the customer's tags don't open. */
const FILTERED_LISTS = ['product-index', 'product-index-search', 'products'].map((name) => ['shopify', name]);

async function readTags(): Promise<string[]> {
  const tags = await (await customerAccountDataSourcePromise()).fetchCustomerTags();
  const known = customerTagsQuery().read();
  if (known && known.join() !== tags.join()) void invalidateQueries(...FILTERED_LISTS);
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
