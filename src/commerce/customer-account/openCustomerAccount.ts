import type { InTime } from '@/core/changes/pressTimeout';
import { logError } from '@/core/logging/console';
import { duringSession } from '@/core/session/session';

/** Loads the client of the customer's account when somebody is signed in. */
export const openCustomerAccount = async () => {
  const { customerAccountDataSourcePromise } = await duringSession(import('./dataSource'));
  return customerAccountDataSourcePromise();
};

/**
 * The same for a change: first renews the token if it is about to expire. If that fails, nothing of the change was sent, and
 * its own request renews the token again.
 */
export async function openToChange(inTime: InTime) {
  const account = await inTime(openCustomerAccount());
  await inTime(account.getOAuthAccessToken().catch(logError));
  return account;
}
