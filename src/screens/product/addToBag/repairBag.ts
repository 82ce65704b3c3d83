import { during } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { addToCart, destroyCart, fetchCart, removeItemsFromCart } from '@/customer/cart/cart';
import { isOutage } from '@/customer/cart/isOutage';
import type { CorlaCart, CorlaCartItem } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { getCartError } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

// Every step ends with its customer's session: nothing of their bag finds its way into the next shopper's.

/** Makes a new bag with the lines of an old one. */
export async function rebuildBag(dispatch: Dispatch, items: readonly CorlaCartItem[] = []): Promise<void> {
  await during(destroyCart(dispatch));
  await during(fetchCart(dispatch));
  for (const { product, productId, quantity } of items) {
    if (product && productId) await during(addToCart(dispatch, productId, product, quantity));
  }
}

/** A bag after something was put into it, and how much was in it just before. */
export type Addition = { cart: CorlaCart; countBefore?: number };

export type BagStore = { dispatch: Dispatch; getState: () => RootState };
type Wish = { variantId: string; product: CorlaProduct };

/**
 * Puts something into a bag that has refused it: first without the lines that hold nothing any more, then into a new bag
 * with the lines of the old one. Gives nothing when neither helps.
 */
export async function addToRepairedBag(
  { dispatch, getState }: BagStore,
  { product, variantId }: Wish,
  linesBefore?: readonly CorlaCartItem[],
): Promise<Addition | undefined> {
  const add = async (countBefore?: number): Promise<Addition | undefined> => {
    const { data: cart } = await during(addToCart(dispatch, variantId, product));
    return cart && { cart, countBefore };
  };

  const bag = await during(fetchCart(dispatch));
  // The shopper may be in a tunnel: their bag is not broken.
  if (!bag && isOutage(getCartError(getState()))) return undefined;
  if (bag) {
    const empty = bag.items.filter((item) => !item.product);
    if (empty.length) await during(removeItemsFromCart(dispatch, ...empty.map(({ id }) => id)));
    const left = bag.items.filter((item) => item.product);
    const addition = await add(left.reduce((sum, { quantity }) => sum + quantity, 0));
    if (addition) return addition;
  }

  await rebuildBag(dispatch, linesBefore);
  const rebuilt = await during(fetchCart(dispatch));
  const last = await add(rebuilt?.itemCount);
  if (!last && !rebuilt?.items.length) await rebuildBag(dispatch);
  return last;
}
