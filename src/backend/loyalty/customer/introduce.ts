import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { keyOf } from '@/state/query/typedKey';

/** Under which the query cache holds the customer as the loyalty back-end knows them. */
export const CUSTOMER_KEY = keyOf<VoskCustomer>('vosk', 'customer');

/** Makes the customer known to the services outside. */
export async function introduce(customer: VoskCustomer): Promise<void> {
  const { initVoskCustomer } = await import('./initVoskCustomer');
  await initVoskCustomer(customer);
}
