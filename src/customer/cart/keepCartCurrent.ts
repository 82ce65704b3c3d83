import { createRetry } from '@framework/http/createRetry';
import { missedChanges } from '@/commerce/storefront/cart/bagCache';
import { storeAnswers } from '@/commerce/storefront/storeAnswers';
import { PRESS_TIMEOUT_MS } from '@/core/changes/queueChange';
import { FRESH_MS, isInFront, watchResume } from '@/core/query/resume';
import { SessionOver } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { attempt } from '@/core/utilities/attempt';
import { getAge } from '@/core/utilities/timing';
import { getCartError, isLoading } from '@/state/selectors/cart';
import type { AppStore } from '@/state/store';
import { catchUpCart, fetchCart } from './cart';

/**
 * Keeps the bag's number below every screen true. After a failure the bag is read anew at once, then after growing
 * waits, when the shop answers anything, and, unless the shop was busy, when the shopper returns. It also follows late
 * changes and other tabs, and is read when it is old and the shopper returns. Gives the function that ends it.
 */
export function keepCartCurrent({
  dispatch,
  getState,
  subscribe,
}: Pick<AppStore, 'dispatch' | 'getState' | 'subscribe'>): () => void {
  let askedAt = Date.now();
  let wasLoading = false;
  let lastError: unknown;
  /** The bag is being read because of this function: if that fails, it is not read again at once. */
  let isReading = false;

  const hasFailed = () => {
    const error = getCartError(getState());
    return error !== undefined && !(error instanceof SessionOver);
  };
  const read = (fetch: (dispatch: Dispatch) => Promise<unknown> = fetchCart) => {
    askedAt = Date.now();
    isReading = true;
    void attempt(() => fetch(dispatch));
  };
  const readIfFailed = () => {
    if (hasFailed()) read();
  };
  const retry = createRetry(readIfFailed);

  /** Follows each request for the bag, whichever part of the app sends it. One may fail after another has ended. */
  const follow = () => {
    const isNowLoading = isLoading(getState());
    const error = getCartError(getState());
    if (isNowLoading === wasLoading && error === lastError) return;
    wasLoading = isNowLoading;
    lastError = error;
    if (isNowLoading) {
      askedAt = Date.now();
      return;
    }
    const wasReading = isReading;
    isReading = false;
    if (!hasFailed()) retry.reset();
    else if (wasReading) retry.schedule(error);
    else read();
  };

  const stops = [
    subscribe(follow),
    storeAnswers.subscribe(() => {
      if (retry.isServiceBusy()) retry.hurry();
      else if (getAge(askedAt) > PRESS_TIMEOUT_MS) readIfFailed();
    }),
    missedChanges.subscribe(() => {
      // In the background, the bag is only marked as old, and read when the shopper returns.
      if (!isInFront()) askedAt = 0;
      else read(catchUpCart);
    }),
    watchResume(() => {
      const isDue = isLoading(getState())
        ? getAge(askedAt) > PRESS_TIMEOUT_MS
        : (hasFailed() && !retry.isServiceBusy()) || getAge(askedAt) > FRESH_MS;
      if (isDue) read();
    }),
    retry.stop,
  ];
  follow();
  return () => stops.forEach((stop) => void stop());
}
