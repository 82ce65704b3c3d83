import { storeAnswers } from '@/commerce/storefront/storeAnswers';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { watchReturns } from '@/core/query/returns';
import { SessionOver } from '@/core/session/session';
import { attempt } from '@/core/utilities/attempt';
import { createRetry } from '@/core/utilities/createRetry';
import { getCartError, isLoading } from '@/state/selectors/cart';
import type { AppStore } from '@/state/store';
import { fetchCart } from './cart';

const FRESH_MS = 5 * ONE_MINUTE_IN_MS;
/** How long an attempt holds up the next one. */
const PATIENCE_MS = 10 * ONE_SECOND_IN_MS;

/**
 * The bag is no query, but its number stands below every screen. After any failure it may be wrong: it is read anew at
 * once, and if that fails, too, by itself with waits that grow, when the shop answers anything, and when the shopper
 * returns. So is an old one when they return. Gives the function that ends it.
 */
export function keepCartCurrent({
  dispatch,
  getState,
  subscribe,
}: Pick<AppStore, 'dispatch' | 'getState' | 'subscribe'>): () => void {
  let askedAt = Date.now();
  let wasLoading = false;
  /** The bag is being read because of this function: if that fails, it is not read again at once. */
  let isReading = false;

  const getAge = () => Date.now() - askedAt;
  const hasFailed = () => {
    const error = getCartError(getState());
    return error !== undefined && !(error instanceof SessionOver);
  };
  const read = () => {
    askedAt = Date.now();
    isReading = true;
    void attempt(() => fetchCart(dispatch));
  };
  const readIfFailed = () => {
    if (hasFailed()) read();
  };
  const retry = createRetry(readIfFailed);

  /** Whatever is done with the bag begins and ends here. */
  const follow = () => {
    const isNowLoading = isLoading(getState());
    if (isNowLoading === wasLoading) return;
    wasLoading = isNowLoading;
    if (isNowLoading) {
      askedAt = Date.now();
      return;
    }
    const wasReading = isReading;
    isReading = false;
    if (!hasFailed()) retry.restart();
    else if (wasReading) retry.plan();
    else read();
  };

  const stops = [
    subscribe(follow),
    storeAnswers.subscribe(() => {
      if (getAge() > PATIENCE_MS) readIfFailed();
    }),
    watchReturns(() => {
      const isDue = isLoading(getState()) ? getAge() > PATIENCE_MS : hasFailed() || getAge() > FRESH_MS;
      if (isDue) read();
    }),
    retry.stop,
  ];
  follow();
  readIfFailed();
  return () => stops.forEach((stop) => void stop());
}
