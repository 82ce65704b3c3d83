import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import { voskCustomerQuery } from './customer';

/** Puts the member's changed record into the cache. If an answer lacks the record, it is fetched again. */
export async function keepCustomer(customer: VoskCustomer | null | undefined): Promise<void> {
  const { queryKey, write } = voskCustomerQuery();
  if (customer?.id) write(customer);
  else await delayedInvalidateQueries(queryKey);
}
