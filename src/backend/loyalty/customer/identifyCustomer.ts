import { logSentryError } from '@/core/logging/crashReports';
import { duringSession, perSession } from '@/core/session/session';
import type { VoskCustomer } from '@/records/loyalty/records.generated';

/** The serialized member record that was last sent to the outside services, such as analytics. */
const getIdentified = perSession<{ record?: string }>(() => ({}));

/**
 * Sends the member to the outside services, unless they have the same record: points and tier change. Never rejects: a
 * service that can't be reached must not disturb the app.
 */
export async function identifyCustomer(customer: VoskCustomer): Promise<void> {
  const identified = getIdentified();
  const record = JSON.stringify(customer);
  if (identified.record === record) return;
  identified.record = record;
  try {
    const { initVoskCustomer } = await duringSession(import('./initVoskCustomer'));
    await initVoskCustomer(customer);
  } catch (error) {
    identified.record = undefined;
    logSentryError(error, 'introduce-customer');
  }
}
