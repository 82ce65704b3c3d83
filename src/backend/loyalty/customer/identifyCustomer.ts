import { logSentryError } from '@/core/logging/crashReports';
import { duringSession, perSession } from '@/core/session/session';
import type { VoskCustomer } from '@/records/loyalty/records.generated';

/** The member's record, as text, that the outside services have or are being sent. */
const getIdentified = perSession<{ record?: string }>(() => ({}));

/**
 * Tells the outside services who the member is, unless they have the same record: points and tier change. Never fails: a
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
