import type { InTime } from '@/core/changes/queueChange';
import { logError } from '@/core/logging/console';
import { duringSession } from '@/core/session/session';

/** Loads the client of the customer's account when somebody is signed in. */
export const openCustomerAccount = async () => {
  const { customerAccountDataSourcePromise } = await duringSession(import('./dataSource'));
  return customerAccountDataSourcePromise();
};

/**
 * The same for a press: has the token renewed first, if that is due. When this fails, nothing was sent, and the change
 * itself is the second try.
 */
export async function openToChange(inTime: InTime) {
  const account = await inTime(openCustomerAccount());
  await inTime(account.getOAuthAccessToken().catch(logError));
  return account;
}
