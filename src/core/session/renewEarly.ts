import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { duringSession, SessionOver } from './session';

/** The time in which each renewal is waited for, by all who need a token meanwhile. */
const waits = new WeakMap<Promise<unknown>, Promise<void>>();

/**
 * Gives the new token if it is there in time, by default within a second of the first question for it. Until its end the old
 * one is as good, so no failure counts.
 */
export async function renewEarly<T>(
  token: T,
  renewal: Promise<T>,
  patienceMs = ONE_SECOND_IN_MS,
): Promise<T> {
  const wait = waits.get(renewal) ?? delay(patienceMs);
  waits.set(renewal, wait);
  try {
    return await duringSession(Promise.race([renewal, wait.then(() => token)]));
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    logError(error);
    return token;
  }
}
