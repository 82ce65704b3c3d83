import type { CorlaCart, CorlaCartItem } from '@/commerce/records/CorlaCart';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import type { Dispatch } from '@/core/store/actionTypes';
import { addToCart, destroyCart, fetchCart, removeItemsFromCart } from '@/state/session/cart/cart';

/** Makes a new bag with the lines of an old one. */
export async function rebuildBag(dispatch: Dispatch, items: readonly CorlaCartItem[] = []): Promise<void> {
  await destroyCart(dispatch);
  await fetchCart(dispatch);
  for (const { product, productId, quantity } of items) {
    if (product && productId) await addToCart(dispatch, productId, product, quantity);
  }
}

/** A bag after something was put into it, and how much was in it just before. */
export type Addition = { cart: CorlaCart; countBefore?: number };

type Wish = { variantId: string; product: CorlaProduct };

/**
 * Puts something into a bag that has refused it: first without the lines that hold nothing any more, then into a new bag
 * with the lines of the old one. Gives nothing when neither helps.
 */
export async function addToRepairedBag(
  dispatch: Dispatch,
  { product, variantId }: Wish,
  linesBefore?: readonly CorlaCartItem[],
): Promise<Addition | undefined> {
  const add = async (countBefore?: number): Promise<Addition | undefined> => {
    const { data: cart } = await addToCart(dispatch, variantId, product);
    return cart && { cart, countBefore };
  };

  const bag = await fetchCart(dispatch);
  // A bag that can't even be read is not broken: the shopper may be in a tunnel.
  if (!bag) return undefined;
  const empty = bag.items.filter((item) => !item.product);
  if (empty.length) await removeItemsFromCart(dispatch, ...empty.map(({ id }) => id));
  const left = bag.items.filter((item) => item.product);
  const addition = await add(left.reduce((sum, { quantity }) => sum + quantity, 0));
  if (addition) return addition;

  await rebuildBag(dispatch, linesBefore);
  const rebuilt = await fetchCart(dispatch);
  const last = await add(rebuilt?.itemCount);
  if (!last && !rebuilt?.items.length) await rebuildBag(dispatch);
  return last;
}
