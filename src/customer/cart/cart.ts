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
 * The only ways in which the shopper's bag changes. Each takes its result to the store; a failure is reported there
 * too, and callers get it with the outcome of their change. It means that nothing was changed, but for `NoAnswer`: then
 * nobody knows yet. No failure costs the shopper their bag: `keepCartCurrent` reads it again.
 *
 * Changes are made one after another. Of several quantities that are wished for one line, the last one counts.
 *
 * What the shopper is to be told of (a stock that runs short, a product that was withdrawn and taken out) gathers in the
 * store's `cart.notices`, until "dismissCartNotices".
 */

/** Either the bag or what kept the change from being made, with the reason if the storefront gave one. */
export type CartOutcome = { data?: CorlaCart; error?: unknown; reason?: RefusalReason };

const withReason = (outcome: CartOutcome): CartOutcome =>
  outcome.error instanceof ShopifyError ? { ...outcome, reason: outcome.error.reason } : outcome;

/** The commerce layer is large: it comes when there is a bag to deal with. */
const openBag = async () => (await import('@/commerce/storefront/cart/openBag')).openBag();

async function readCart(): Promise<CorlaCart> {
  if (!(await hasStoredCart())) return { items: [] };
  return (await openBag()).fetch();
}

/** Whoever looks anew finds the customer, too, whose record could not be had before. */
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
  const bag = await openBag();
  const outcome = await awaitableAsyncActionWithError(
    bag.add(variantId, qty, product),
    cartActions.add,
    dispatch,
    'addToCart',
    { variantId, product, qty },
  );
  if (outcome.data) refetchDiscounts().catch(logError);
  return withReason(outcome);
}

/** The next thing put in starts a new bag. */
export async function destroyCart(dispatch: Dispatch): Promise<void> {
  const bag = await openBag();
  await awaitableAsyncAction(bag.forget(), cartActions.destroy, dispatch, 'destroyCart');
}

/** What lay in a bag that has expired unpaid is in another one then, ready for the next try. */
export async function refillCart(dispatch: Dispatch, { data }: CorlaCart): Promise<void> {
  if (!data) return;
  const refilling = (await openBag()).refill(data);
  await awaitableAsyncAction(refilling, cartActions.get, dispatch, 'refillCart');
}

/** Lets a bag go that was paid for. Whichever other one the shopper has by now stays. */
export async function endCart(dispatch: Dispatch, cartId: string | undefined): Promise<void> {
  if (cartId && (await (await openBag()).getId()) === cartId) await destroyCart(dispatch);
}

export async function removeItemsFromCart(dispatch: Dispatch, ...itemIds: string[]): Promise<CartOutcome> {
  const change = (await openBag()).remove(itemIds);
  const step = [cartActions.remove, dispatch, 'removeItemsFromCart', { itemIds }] as const;
  return withReason(await awaitableAsyncActionWithError(change, ...step));
}

/** Nothing of a line is left at 0. */
export async function updateCartItemQty(
  dispatch: Dispatch,
  itemId: string,
  qty: number,
): Promise<CartOutcome> {
  const change = (await openBag()).changeQuantity(itemId, qty);
  refetchDiscounts().catch(logError);
  const step = [cartActions.update, dispatch, 'updateCartItemQty', { itemId, qty }] as const;
  return withReason(await awaitableAsyncActionWithError(change, ...step));
}

/** Waits until everything that was asked of the bag is done, and the store has what came of it. */
export async function settleCart(): Promise<void> {
  await (await openBag()).settle();
  await delay(0);
}

export const dismissCartNotices = (dispatch: Dispatch): unknown =>
  dispatch({ type: cartActions.dismissNotices });
