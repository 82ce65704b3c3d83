import { createRetry } from '@framework/http/createRetry';
import { missedChanges } from '@/commerce/storefront/cart/bagCache';
import { storeAnswers } from '@/commerce/storefront/storeAnswers';
import { PRESS_TIMEOUT_MS } from '@/core/changes/pressTimeout';
import { isInFront, STALE_AFTER_MS, watchResume } from '@/core/query/resume';
import { SessionOver } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { attempt } from '@/core/utilities/attempt';
import { getAge } from '@/core/utilities/timing';
import { getCartError, isLoading } from '@/state/selectors/cart';
import type { AppStore } from '@/state/store';
import { catchUpCart, fetchCart } from './cart';

/**
 * Keeps the bag up to date, whose number of pieces stands below every screen. After a failure it is refetched at once, then
 * with backoff, when the shop answers anything, and, unless the shop is busy, when the shopper returns. It is also
 * refetched after late changes and those of other tabs, and when the shopper returns to a stale one. Gives the function
 * that ends this.
 */
export function keepCartCurrent({
  dispatch,
  getState,
  subscribe,
}: Pick<AppStore, 'dispatch' | 'getState' | 'subscribe'>): () => void {
  let requestedAt = Date.now();
  let wasLoading = false;
  let lastError: unknown;
  /** Whether the bag is being read because of this function: if that fails, it is not refetched at once. */
  let isReading = false;

  const hasFailed = () => {
    const error = getCartError(getState());
    return error !== undefined && !(error instanceof SessionOver);
  };
  const read = (fetch: (dispatch: Dispatch) => Promise<unknown> = fetchCart) => {
    requestedAt = Date.now();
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
      requestedAt = Date.now();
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
      else if (getAge(requestedAt) > PRESS_TIMEOUT_MS) readIfFailed();
    }),
    missedChanges.subscribe(() => {
      // In the background, the bag only becomes stale, and is refetched when the shopper returns.
      if (!isInFront()) requestedAt = 0;
      else read(catchUpCart);
    }),
    watchResume(() => {
      const shouldRefetch = isLoading(getState())
        ? getAge(requestedAt) > PRESS_TIMEOUT_MS
        : (hasFailed() && !retry.isServiceBusy()) || getAge(requestedAt) > STALE_AFTER_MS;
      if (shouldRefetch) read();
    }),
    retry.stop,
  ];
  follow();
  return () => stops.forEach((stop) => void stop());
}
