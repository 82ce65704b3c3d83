import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { type InTime, PRESS_TIMEOUT_MS } from '@/core/changes/queueChange';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { CustomerAccountError, CustomerAccountErrorCode } from './CustomerAccountError';

/** The failure of a request that the service puts off, because the shop's customers together have sent too many. */
export class Throttled extends CustomerAccountError {
  constructor() {
    const cause = new GraphQLClientError({ status: 429 });
    super(CustomerAccountErrorCode.CustomerAccountUserError, 'Customer Account API is throttled.', cause);
  }
}

/**
 * Makes a request again when the service says, if the shopper still waits by then, and after growing waits while it stays
 * throttled. A change gives its turn's `inTime`.
 */
export async function waitWhileThrottled<T>(
  send: () => Promise<T>,
  inTime: InTime = duringSession,
): Promise<T> {
  const end = performance.now() + PRESS_TIMEOUT_MS;
  let wait = 0;
  for (;;) {
    try {
      return await send();
    } catch (error) {
      if (!(error instanceof Throttled)) throw error;
      wait = Math.max(ONE_SECOND_IN_MS, 2 * wait);
      if (performance.now() + wait > end) throw error;
      await inTime(delay(wait));
    }
  }
}
