import { logSentryError } from '@/core/logging/crashReports';
import { duringSession, perSession } from '@/core/session/session';
import type { VoskCustomer } from '@/records/loyalty/records.generated';

/** The member's record, as text, that the outside services know or are being told. */
const getIntroduced = perSession<{ record?: string }>(() => ({}));

/**
 * Tells the outside services who the member is, unless they know: points and tier change. Never fails: a service that
 * can't be reached must not disturb the app.
 */
export async function identifyCustomer(customer: VoskCustomer): Promise<void> {
  const introduced = getIntroduced();
  const record = JSON.stringify(customer);
  if (introduced.record === record) return;
  introduced.record = record;
  try {
    const { initVoskCustomer } = await duringSession(import('./initVoskCustomer'));
    await initVoskCustomer(customer);
  } catch (error) {
    introduced.record = undefined;
    logSentryError(error, 'introduce-customer');
  }
}
