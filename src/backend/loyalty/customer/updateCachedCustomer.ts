import type { HasChanged } from '@/core/changes/createChangeDetector';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import { voskCustomerQuery } from './customer';

/**
 * Writes the member's changed record to the cache. If the response lacks it, or another change was made since this one
 * was sent, the record is refetched.
 */
export async function updateCachedCustomer(
  customer: VoskCustomer | null | undefined,
  hasChanged: HasChanged,
): Promise<void> {
  const { queryKey, write } = voskCustomerQuery();
  if (customer?.id && !hasChanged(queryKey)) write(customer);
  else await delayedInvalidateQueries(queryKey);
}
