import { fetchQuery } from '@/state/query';
import type { RefetchMode } from '@/state/query/fetchQuery';
import { customerAccountDataSourcePromise } from './dataSource';

/** The signed-in customer's tags, which open products kept for members; nothing for a signed-out shopper. */
export const fetchCustomerTags = ({
  refetch,
}: {
  refetch?: RefetchMode;
} = {}): Promise<string[] | null | undefined> =>
  fetchQuery<string[]>(
    ['shopify', 'customer-tags'],
    async () => (await customerAccountDataSourcePromise()).fetchCustomerTags(),
    // Whoever asks anew has reason to: tags are given while the app is open.
    { refetch, ...(refetch === 'always' && { staleTime: 0 }) },
  );
