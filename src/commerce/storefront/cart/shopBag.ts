import type { CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { withAppCheckToken } from '@/commerce/appCheckAttribute';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { shouldShowProduct } from '@/commerce/products/visibility';
import { logSentryError } from '@/core/logging/crashReports';
import { duringSession } from '@/core/session/session';
import { awaitAll } from '@/core/utilities/awaitAll';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { getLineKey } from './bagLines';
import { changeDetails, changeQuantity } from './changeQuantity';
import { getBagId, setBagId } from './ownBag';
import { fetchBag, fetchBagToPay } from './readBag';
import { refillBag } from './refillBag';
import { ADDITION_REFUSED, sendLineUpdates } from './sendChange';

/** A product to add to the bag. */
type Addition = {
  merchandiseId: string;
  product?: CorlaProduct;
  quantity?: number;
  /** Set if a removed line is added again. */
  attributes?: CorlaCartItem['data']['attributes'];
  /** Whether the shop sells it only with proof that the request comes from the real app, as all hidden products. */
  needsAppCheckToken?: boolean;
  /** The start of the press's ten seconds, by `performance.now()`. By default, that is now. */
  pressedAt?: number;
};

/** Reads and changes the shopper's bag at the shop. `src/customer/cart/cart.ts` loads it on demand. */
export const shopBag = {
  fetch: fetchBag,
  fetchToPay: fetchBagToPay,
  getId: getBagId,
  forget: () => setBagId(),
  refill: refillBag,

  /** Adds pieces of a variant to the bag, or to a new one. */
  async add({
    // Shows the shop that the line was added in the app.
    attributes = [{ key: 'inApp', value: 'true' }],
    merchandiseId,
    product,
    needsAppCheckToken = product !== undefined && !shouldShowProduct(product, []),
    pressedAt = performance.now(),
    quantity = 1,
  }: Addition): Promise<void> {
    try {
      // Times out after five seconds.
      const appCheckToken = needsAppCheckToken ? await duringSession(getAppCheckToken()) : undefined;
      const content = { attributes: withAppCheckToken(attributes, appCheckToken), merchandiseId };
      const key = getLineKey(content);
      await changeQuantity({ content, key, kind: 'add', message: ADDITION_REFUSED, quantity, pressedAt });
    } catch (error) {
      logSentryError(error, 'add-to-cart');
      throw error;
    }
  },

  /** Sets the quantity of lines. If one is no longer in the bag, this fails, unless the quantity is 0. */
  async setQuantity(lineIds: readonly string[], quantity: number, pressedAt?: number): Promise<void> {
    const message = 'Unable to update cart item quantity';
    // Changes with the same batch share a request.
    const batch = {};
    await awaitAll(
      lineIds.map((key) => changeQuantity({ batch, key, kind: 'set', message, quantity, pressedAt })),
    );
  },

  /** Changes the attributes of several lines in one request; does nothing without a bag. */
  updateLines: (updates: CartLineUpdateInput[]): Promise<void> =>
    changeDetails('Unable to update cart items', ({ id }) => sendLineUpdates({ cartId: id }, updates)),
};
