import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { duringSession, SessionOver } from './session';

/** The timeout of each renewal, which all who need a token meanwhile share. */
const timeouts = new WeakMap<Promise<unknown>, Promise<void>>();

/**
 * Returns the new token if it is there in time, by default within a second after the first caller has asked for it.
 * Until its end the old one is as good, so no failure counts.
 */
export async function renewEarly<T>(token: T, renewal: Promise<T>, timeoutMs = ONE_SECOND_IN_MS): Promise<T> {
  const timeout = timeouts.get(renewal) ?? delay(timeoutMs);
  timeouts.set(renewal, timeout);
  try {
    return await duringSession(Promise.race([renewal, timeout.then(() => token)]));
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    logError(error);
    return token;
  }
}
