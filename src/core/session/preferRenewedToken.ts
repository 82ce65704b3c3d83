import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { duringSession, SessionOverError } from './session';

/** The timeout of each renewal, shared by all its callers. */
const timeouts = new WeakMap<Promise<unknown>, Promise<void>>();

/**
 * Returns the renewed token if it arrives within the timeout, otherwise the old one, which is still valid. Ignores
 * failures.
 */
export async function preferRenewedToken<T>(
  token: T,
  renewal: Promise<T>,
  timeoutMs = ONE_SECOND_IN_MS,
): Promise<T> {
  const timeout = timeouts.get(renewal) ?? delay(timeoutMs);
  timeouts.set(renewal, timeout);
  try {
    return await duringSession(Promise.race([renewal, timeout.then(() => token)]));
  } catch (error) {
    if (error instanceof SessionOverError) throw error;
    logError(error);
    return token;
  }
}
