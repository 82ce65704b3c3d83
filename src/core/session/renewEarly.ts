import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { withTimeout } from '@/core/utilities/timing';
import { during, SessionOver } from './session';

/** Gives the new token if it is there within a second. Until its end the old one is as good, so no failure counts. */
export async function renewEarly<T>(token: T, renewal: Promise<T>): Promise<T> {
  try {
    return await during(withTimeout(renewal, ONE_SECOND_IN_MS, 'The new token is late.'));
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    logError(error);
    return token;
  }
}
