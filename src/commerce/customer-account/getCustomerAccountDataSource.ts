import type { WithinTimeout } from '@/core/changes/pressTimeout';
import { logError } from '@/core/logging/console';
import { duringSession } from '@/core/session/session';

/** Loads the client of the customer's account. Rejects if the customer signs out meanwhile. */
export const getCustomerAccountDataSource = async () => {
  const { customerAccountDataSourcePromise } = await duringSession(import('./dataSource'));
  return customerAccountDataSourcePromise();
};

/**
 * Loads the client for a mutation, and first renews a token that is about to expire. If the renewal fails, the
 * mutation's own request repeats it.
 */
export async function getAccountDataSourceForMutation(withinTimeout: WithinTimeout) {
  const account = await withinTimeout(getCustomerAccountDataSource());
  await withinTimeout(account.getOAuthAccessToken().catch(logError));
  return account;
}
