import { fetchQuery } from '@/state/query';
import type { RefetchMode } from '@/state/query/fetchQuery';

/** The signed-in customer's tags, which open products kept for members; nothing for a signed-out shopper. */
export const fetchCustomerTags = ({
  refetch,
}: {
  refetch?: RefetchMode;
} = {}): Promise<string[] | null | undefined> =>
  fetchQuery<string[]>(
    ['shopify', 'customer-tags'],
    // Nobody can sign in yet, and without a session there are no tags.
    async () => [],
    { refetch, ...(refetch === 'always' && { staleTime: 0 }) },
  );
