import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { withPatience } from '@/core/changes/takeTurn';
import { getBagId } from './ownBag';
import { readBag, type Shop } from './readBag';
import { noteCheckout, recallToPay } from './rememberedBag';
import { awaitShortly, pursue } from './requests';

/**
 * Reads the shopper's own bag for its checkout, in their present country. What came too late for one press serves the next
 * one, for as long as a press waits.
 */
export const readBagToPay = (shop: Shop): Promise<CartApiObjectFragment | undefined> =>
  withPatience(async (inTime) => {
    const { country } = await getRequestContext();
    const find = async () => {
      const id = await getBagId();
      const cart = id && recallToPay(id, country);
      return !id || cart ? { cart: cart || undefined } : undefined;
    };
    const { cart } = await pursue(inTime, find, () => awaitShortly(inTime, readBag(shop, country)));
    noteCheckout();
    return cart;
  });
