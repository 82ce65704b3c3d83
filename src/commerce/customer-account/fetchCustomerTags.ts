import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { defineQuery } from '@/state/query/defineQuery';
import type { RefetchMode } from '@/state/query/fetchQuery';
import { customerAccountDataSourcePromise } from './dataSource';

/** The signed-in customer's tags, which open products kept for members. */
export const customerTagsQuery = defineQuery(() => ({
  key: ['shopify', 'customer-tags'],
  fetch: async () => (await customerAccountDataSourcePromise()).fetchCustomerTags(),
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));

/** For code outside the screens; nothing for a signed-out shopper. */
export const fetchCustomerTags = (options?: { refetch?: RefetchMode }) => customerTagsQuery().fetch(options);
