import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { PRESS_TIMEOUT_MS, type WithinTimeout } from '@/core/changes/queueChange';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { CustomerAccountError, CustomerAccountErrorCode } from './CustomerAccountError';

/** Thrown when the service is too busy, because the shop's customers together have sent too many requests. */
export class ThrottledError extends CustomerAccountError {
  constructor() {
    const cause = new GraphQLClientError({ status: 429 });
    super(CustomerAccountErrorCode.CustomerAccountUserError, 'Customer Account API is throttled.', cause);
  }
}

/**
 * Sends a request, and retries it with backoff while the service throttles it, for as long as a press may take. A
 * mutation passes the `withinTimeout` of its press.
 */
export async function retryWhileThrottled<T>(
  send: () => Promise<T>,
  withinTimeout: WithinTimeout = duringSession,
): Promise<T> {
  const deadline = performance.now() + PRESS_TIMEOUT_MS;
  let wait = 0;
  for (;;) {
    try {
      return await send();
    } catch (error) {
      if (!(error instanceof ThrottledError)) throw error;
      wait = Math.max(ONE_SECOND_IN_MS, 2 * wait);
      if (performance.now() + wait > deadline) throw error;
      await withinTimeout(delay(wait));
    }
  }
}
