import type { CorlaCart } from '@/commerce/records/CorlaCart';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { hasStoredCart } from '@/commerce/storefront/cart/hasStoredCart';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncAction, awaitableAsyncActionWithError } from '@/core/store/asyncActions';
import { refetchDiscounts } from '@/state/session/discounts/refetchDiscounts';
import { cartActions } from '@/state/slices/cartActions';

/**
 * The only ways in which the shopper's bag changes. Each takes its result to the store; a failure is reported there
 * too, and reaches the caller only from "addToCart".
 */

/** The commerce layer is large: it comes when there is a bag to deal with. */
const openBag = async () => (await import('@/commerce/storefront/cart/openBag')).openBag();

async function readCart(): Promise<CorlaCart> {
  if (!(await hasStoredCart())) return { items: [] };
  return (await openBag()).fetch();
}

export const fetchCart = (dispatch: Dispatch): Promise<CorlaCart | undefined> =>
  awaitableAsyncAction(readCart(), cartActions.get, dispatch, 'fetchCart');

/** Gives either the bag or the storefront's own error, whose text says why. */
export async function addToCart(
  dispatch: Dispatch,
  variantId: string,
  product?: CorlaProduct,
  qty?: number,
): Promise<{ data?: CorlaCart; error?: unknown }> {
  const bag = await openBag();
  const result = await awaitableAsyncActionWithError(
    bag.add(variantId, qty, product),
    cartActions.add,
    dispatch,
    'addToCart',
    { variantId, product, qty },
  );
  if (result.data) refetchDiscounts().catch(logError);
  return result;
}

/** The next thing put in starts a new bag. */
export async function destroyCart(dispatch: Dispatch): Promise<void> {
  const bag = await openBag();
  await awaitableAsyncAction(bag.forget(), cartActions.destroy, dispatch, 'destroyCart');
}

export async function removeItemsFromCart(dispatch: Dispatch, ...itemIds: string[]): Promise<void> {
  const bag = await openBag();
  await awaitableAsyncAction(bag.remove(itemIds), cartActions.remove, dispatch, 'removeItemsFromCart', {
    itemIds,
  });
}

/** Nothing of a line is left at 0. */
export async function updateCartItemQty(dispatch: Dispatch, itemId: string, qty: number): Promise<void> {
  const bag = await openBag();
  const change = bag.changeQuantity(itemId, qty);
  refetchDiscounts().catch(logError);
  await awaitableAsyncAction(change, cartActions.update, dispatch, 'updateCartItemQty', { itemId, qty });
}
