import { logSentryError } from '@/core/logging/crashReports';
import { during, perSession } from '@/core/session/session';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { keyOf } from '@/state/query/typedKey';

/** Under which the query cache holds the customer as the loyalty back-end knows them. */
export const CUSTOMER_KEY = keyOf<VoskCustomer>('vosk', 'customer');

/** Whom the services outside know already, or are hearing of. */
const getIntroduced = perSession<{ id?: string }>(() => ({}));

/** Makes the customer known to the services outside. Never rejects: what they fail to hear costs the customer nothing. */
export async function introduce(customer: VoskCustomer): Promise<void> {
  const introduced = getIntroduced();
  introduced.id = customer.id;
  try {
    const { initVoskCustomer } = await during(import('./initVoskCustomer'));
    await initVoskCustomer(customer);
  } catch (error) {
    introduced.id = undefined;
    logSentryError(error, 'introduce-customer');
  }
}

/** For whoever reads the customer again and again: nothing is told twice, but a failure is made good. */
export async function introduceOnce(customer: VoskCustomer): Promise<void> {
  if (getIntroduced().id !== customer.id) await introduce(customer);
}
