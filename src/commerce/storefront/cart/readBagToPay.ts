import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { getTokenEnd } from '@/commerce/customer-account/session';
import { type RequestStamp, stampRequest } from '@/commerce/products/queries/productUpdates';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { createBackoff } from '@/core/changes/createBackoff';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { PRESS_TIMEOUT_MS, withPressTimeout } from '@/core/changes/pressTimeout';
import { perSession } from '@/core/session/session';
import { delay, getAge } from '@/core/utilities/timing';
import { hasChangedSince } from './bagCache';
import { getBagId } from './ownBag';
import { requestBag, type Shop } from './readBag';
import { inTurn } from './reconcileBag';
import { isSignedIn } from './storedBags';

type Reading = {
  cart: CartApiObjectFragment;
  country: string;
  stamp: RequestStamp;
  readAt: number;
  /** When the member's token ends, to which the checkout is tied. */
  tokenEnd?: number;
};

const getCheckout = perSession(() => ({
  /** The readings since a checkout has opened last. */
  readings: [] as Reading[],
  /** Called with the next one. */
  waiting: [] as (() => void)[],
}));

/**
 * Reads the shopper's own bag for its checkout, in their present country. An answer that comes too late for one press serves
 * the next one, unless a checkout has opened meanwhile.
 */
export const readBagToPay = (shop: Shop): Promise<CartApiObjectFragment | undefined> =>
  withPressTimeout(async (inTime) => {
    const checkout = getCheckout();
    const { readings } = checkout;
    const { country } = await getRequestContext();
    const tokenEnd = isSignedIn() ? await getTokenEnd() : undefined;
    const backOff = createBackoff();
    const find = async () => {
      const id = await inTime(getBagId());
      const isValid = (reading: Reading) =>
        reading.cart.id === id &&
        reading.country === country &&
        reading.tokenEnd === tokenEnd &&
        !hasChangedSince(reading.stamp) &&
        getAge(reading.readAt) < PRESS_TIMEOUT_MS;
      return id ? readings.findLast(isValid) : { cart: undefined };
    };
    const read = async () => {
      const stamp = stampRequest();
      const cart = await requestBag(shop, true);
      if (cart) readings.push({ cart, country, stamp, readAt: Date.now(), tokenEnd });
      for (const resolve of checkout.waiting.splice(0)) resolve();
    };
    const readUnlessFound = async () => {
      if (await find()) return;
      const reading = read().catch((error) => {
        if (isOutcomeUnknown(error)) return backOff();
        throw error;
      });
      // A reading that hangs is left behind.
      await inTime(Promise.race([reading, delay(HANGING_MS)]));
    };
    for (;;) {
      const next = new Promise<void>((resolve) => checkout.waiting.push(resolve));
      const found = await find();
      if (found) {
        checkout.readings = [];
        return found.cart;
      }
      await inTime(Promise.race([inTurn(readUnlessFound), next]));
    }
  });
