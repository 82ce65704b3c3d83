import { refetchDiscounts } from '@/backend/loyalty/discounts/refetchDiscounts';
import { hasStoredCart } from '@/commerce/storefront/cart/hasStoredCart';
import { type RefusalReason, ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncAction, awaitableAsyncActionWithError } from '@/core/store/asyncActions';
import { delay } from '@/core/utilities/timing';
import { bringInMissing } from '@/customer/account/missingCustomer';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { cartActions } from '@/state/slices/cartActions';

/**
 * Changes the shopper's bag; nothing else may change it. Each function puts its result into the store, and gives it to
 * the caller. A failure means that nothing was changed, except `NoAnswer`: then the outcome is unknown.
 * `keepCartCurrent` reads the bag again after any failure.
 *
 * Changes are made one after another. Of several quantities for one line, the last one counts.
 *
 * Notices for the shopper, such as low stock or a withdrawn product, collect in the store's `cart.notices` until
 * `dismissCartNotices`.
 */

/** The changed bag, or the failure, with a reason if the storefront gave one. */
export type CartOutcome = { data?: CorlaCart; error?: unknown; reason?: RefusalReason };

type Step = [types: typeof cartActions.add, dispatch: Dispatch, name: string, data: object];

async function follow(change: Promise<CorlaCart>, ...step: Step): Promise<CartOutcome> {
  const outcome = await awaitableAsyncActionWithError(change, ...step);
  return outcome.error instanceof ShopifyError ? { ...outcome, reason: outcome.error.reason } : outcome;
}

/** Loads the commerce layer, which is large, only when there is a bag to read or change. */
const openBag = async () => (await import('@/commerce/storefront/cart/openBag')).openBag();

async function readCart(): Promise<CorlaCart> {
  if (!(await hasStoredCart())) return { items: [] };
  return (await openBag()).fetch();
}

/** Reads the bag. A customer whose record could not be loaded before is loaded too. */
export async function fetchCart(dispatch: Dispatch): Promise<CorlaCart | undefined> {
  const reading = awaitableAsyncAction(readCart(), cartActions.get, dispatch, 'fetchCart');
  await bringInMissing();
  return reading;
}

export async function addToCart(
  dispatch: Dispatch,
  variantId: string,
  product?: CorlaProduct,
  qty?: number,
): Promise<CartOutcome> {
  const change = (await openBag()).add(variantId, qty, product);
  const outcome = await follow(change, cartActions.add, dispatch, 'addToCart', { variantId, product, qty });
  if (outcome.data) refetchDiscounts().catch(logError);
  return outcome;
}

/** Removes the bag. The next addition starts a new one. */
export async function destroyCart(dispatch: Dispatch): Promise<void> {
  const bag = await openBag();
  await awaitableAsyncAction(bag.forget(), cartActions.destroy, dispatch, 'destroyCart');
}

/** Moves the contents of an expired, unpaid bag into another one. */
export async function refillCart(dispatch: Dispatch, { data }: CorlaCart): Promise<void> {
  if (!data) return;
  const refilling = (await openBag()).refill(data);
  await awaitableAsyncAction(refilling, cartActions.get, dispatch, 'refillCart');
}

/** Removes a bag that was paid for, unless the shopper has another one by now. */
export async function endCart(dispatch: Dispatch, cartId: string | undefined): Promise<void> {
  if (cartId && (await (await openBag()).getId()) === cartId) await destroyCart(dispatch);
}

export async function removeItemsFromCart(dispatch: Dispatch, ...itemIds: string[]): Promise<CartOutcome> {
  const change = (await openBag()).remove(itemIds);
  return follow(change, cartActions.remove, dispatch, 'removeItemsFromCart', { itemIds });
}

/** Sets a line's quantity; 0 removes the line. */
export async function updateCartItemQty(
  dispatch: Dispatch,
  itemId: string,
  qty: number,
): Promise<CartOutcome> {
  const change = (await openBag()).changeQuantity(itemId, qty);
  refetchDiscounts().catch(logError);
  return follow(change, cartActions.update, dispatch, 'updateCartItemQty', { itemId, qty });
}

/** Waits until all changes of the bag are made, and the store has their results. */
export async function settleCart(): Promise<void> {
  await (await openBag()).settle();
  await delay(0);
}

export const dismissCartNotices = (dispatch: Dispatch): unknown =>
  dispatch({ type: cartActions.dismissNotices });
