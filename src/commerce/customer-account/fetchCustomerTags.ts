import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { fetchQuery } from '@/state/query';
import { defineQuery } from '@/state/query/defineQuery';
import type { RefetchMode } from '@/state/query/fetchQuery';
import { customerAccountDataSourcePromise } from './dataSource';

const readTags = async () => (await customerAccountDataSourcePromise()).fetchCustomerTags();

/** The signed-in customer's tags, which open products kept for members. */
export const customerTagsQuery = defineQuery(() => ({
  key: ['shopify', 'customer-tags'],
  fetch: readTags,
  staleTime: 2 * ONE_MINUTE_IN_MS,
}));

/** For code outside the screens; nothing for a signed-out shopper. */
export const fetchCustomerTags = ({
  refetch,
}: {
  refetch?: RefetchMode;
} = {}): Promise<string[] | null | undefined> =>
  fetchQuery<string[]>(customerTagsQuery().queryKey, readTags, {
    refetch,
    // Whoever asks anew has reason to: tags are given while the app is open.
    ...(refetch === 'always' && { staleTime: 0 }),
  });
