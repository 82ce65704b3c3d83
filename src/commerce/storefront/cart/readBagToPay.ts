import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { getTokenEnd } from '@/commerce/customer-account/session';
import { type RequestStamp, stampRequest } from '@/commerce/products/queries/productUpdates';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { PRESS_TIMEOUT_MS, withPressTimeout } from '@/core/changes/pressTimeout';
import { perSession } from '@/core/session/session';
import { getAge } from '@/core/utilities/timing';
import { hasChangedSince } from './bagCache';
import { getBagId } from './ownBag';
import { readBagOnce, type Shop } from './readBag';
import { awaitUnlessHanging, requestUntilFound } from './requestUntilFound';
import { isSignedIn } from './storedBags';

type Reading = {
  cart: CartApiObjectFragment;
  country: string;
  stamp: RequestStamp;
  readAt: number;
  /** When the member's token ends, to which the checkout is tied. */
  tokenEnd?: number;
};

/** The readings since a checkout has opened last. */
const getCheckout = perSession(() => ({ readings: [] as Reading[] }));

/**
 * Reads the shopper's own bag for its checkout, in their present country. An answer that comes too late for one press serves
 * the next one, for as long as a press waits.
 */
export const readBagToPay = (shop: Shop): Promise<CartApiObjectFragment | undefined> =>
  withPressTimeout(async (inTime) => {
    const checkout = getCheckout();
    const { readings } = checkout;
    const { country } = await getRequestContext();
    const tokenEnd = isSignedIn() ? await getTokenEnd() : undefined;
    const find = async () => {
      const id = await getBagId();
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
      const cart = await readBagOnce(shop, true);
      if (cart) readings.push({ cart, country, stamp, readAt: Date.now(), tokenEnd });
    };
    const { cart } = await requestUntilFound(inTime, find, (pressEnd) =>
      awaitUnlessHanging(read(), pressEnd),
    );
    checkout.readings = [];
    return cart;
  });
