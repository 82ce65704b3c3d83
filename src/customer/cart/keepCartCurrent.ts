import { storeAnswers } from '@/commerce/storefront/storeAnswers';
import { SessionOver } from '@/core/session/session';
import { attempt } from '@/core/utilities/attempt';
import { delay } from '@/core/utilities/timing';
import { getCartError } from '@/state/selectors/cart';
import type { AppStore } from '@/state/store';
import { fetchCart } from './cart';

/**
 * Reads the bag again after any failure, since the displayed one may be wrong. If that fails too, it waits for the
 * shop's next answer and tries again. Gives the function that stops it.
 */
export function keepCartCurrent({
  dispatch,
  getState,
  subscribe,
}: Pick<AppStore, 'dispatch' | 'getState' | 'subscribe'>): () => void {
  /** The failure of the last attempt. It must not cause another attempt before the shop has answered something. */
  let leftOver: unknown;
  let isReading = false;

  const read = async (): Promise<void> => {
    isReading = true;
    await attempt(() => fetchCart(dispatch));
    leftOver = getCartError(getState());
    // The answers to this attempt itself must not count as a sign that the shop is back.
    await delay(0);
    isReading = false;
  };
  const getFailure = () => {
    const error = getCartError(getState());
    return isReading || error instanceof SessionOver ? undefined : error;
  };
  const stops = [
    subscribe(() => {
      const failure = getFailure();
      if (failure !== undefined && failure !== leftOver) void read();
    }),
    storeAnswers.subscribe(() => {
      if (getFailure() !== undefined) void read();
    }),
  ];
  return () => stops.forEach((stop) => void stop());
}
