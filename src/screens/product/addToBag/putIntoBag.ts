import { logSentryError } from '@/core/logging/crashReports';
import { during } from '@/core/session/session';
import { addToCart } from '@/customer/cart/cart';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { addToRepairedBag, type BagStore, rebuildBag } from './repairBag';

type Facts = {
  variantId: string;
  product: CorlaProduct;
  /** The bag as it was before. */
  bag?: CorlaCart;
  customerTags?: readonly string[] | null;
};

/** "limit": the bag holds as many as one shopper can have. */
export type Outcome = 'added' | 'soldOut' | 'limit' | 'failed';

/** An answer alone is no proof that the bag has grown. */
const hasGrown = ({ itemCount }: CorlaCart, before?: number): boolean =>
  itemCount === undefined || (itemCount !== 0 && itemCount !== before);

export async function putIntoBag(store: BagStore, facts: Facts): Promise<Outcome> {
  const { dispatch } = store;
  const { bag, customerTags, product, variantId } = facts;
  const { data, reason } = await during(addToCart(dispatch, variantId, product));
  if (reason) return reason;
  const addition = data
    ? { cart: data, countBefore: bag?.itemCount }
    : await addToRepairedBag(store, facts, bag?.items);
  if (!addition) return 'failed';

  const { cart, countBefore } = addition;
  if (hasGrown(cart, countBefore)) {
    analytics.screen.logItemAddToBag(product);
    return 'added';
  }
  logSentryError(new Error('Item count unchanged after adding product to cart.'), 'add-to-cart', {
    data: { cart: bag, customerTags, product, updatedCart: cart },
  });
  await rebuildBag(dispatch, cart.items);
  return 'failed';
}
