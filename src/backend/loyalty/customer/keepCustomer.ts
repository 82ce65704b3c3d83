import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import { setQueryData } from '@/state/query/setQueryData';
import { CUSTOMER_KEY } from './introduce';

/** Puts the member's changed record into the cache. If an answer lacks the record, it is fetched again. */
export async function keepCustomer(customer: VoskCustomer | null | undefined): Promise<void> {
  if (customer?.id) setQueryData(CUSTOMER_KEY, customer);
  else await delayedInvalidateQueries(CUSTOMER_KEY);
}
