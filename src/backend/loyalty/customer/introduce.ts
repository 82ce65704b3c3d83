import { logSentryError } from '@/core/logging/crashReports';
import { during, perSession } from '@/core/session/session';
import type { VoskCustomer } from '@/records/loyalty/records.generated';

/** The member whom the outside services know, or are being told of. */
const getIntroduced = perSession<{ id?: string }>(() => ({}));

/**
 * Tells the outside services who the member is, unless they know. Never fails: a service that can't be reached must not
 * disturb the app.
 */
export async function introduceOnce(customer: VoskCustomer): Promise<void> {
  const introduced = getIntroduced();
  if (introduced.id === customer.id) return;
  introduced.id = customer.id;
  try {
    const { initVoskCustomer } = await during(import('./initVoskCustomer'));
    await initVoskCustomer(customer);
  } catch (error) {
    introduced.id = undefined;
    logSentryError(error, 'introduce-customer');
  }
}
