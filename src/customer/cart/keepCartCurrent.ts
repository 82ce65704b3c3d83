import { lateAnswers } from '@/commerce/storefront/cart/lateAnswers';
import { storeAnswers } from '@/commerce/storefront/storeAnswers';
import { SessionOver } from '@/core/session/session';
import { attempt } from '@/core/utilities/attempt';
import { delay } from '@/core/utilities/timing';
import { getCartError } from '@/state/selectors/cart';
import type { AppStore } from '@/state/store';
import { fetchCart } from './cart';

/**
 * After any failure the bag on show may be wrong. It is read anew at once, and if that fails, too, as soon as the shop
 * answers anything. A change that is made when nobody waits for it any more has it read, too. Gives the function that ends it.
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
    lateAnswers.subscribe(() => void read()),
  ];
  return () => stops.forEach((stop) => void stop());
}
