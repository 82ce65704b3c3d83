import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import { setQueryData } from '@/state/query/setQueryData';
import { CUSTOMER_KEY } from './introduce';

/** Lets all that shows the customer follow a change of them. When its answer lacks them, they are read anew. */
export async function keepCustomer(customer: VoskCustomer | null | undefined): Promise<void> {
  if (customer?.id) setQueryData(CUSTOMER_KEY, customer);
  else await delayedInvalidateQueries(CUSTOMER_KEY);
}
