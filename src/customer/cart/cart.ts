import type { AttributeInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { refetchDiscounts } from '@/backend/loyalty/discounts/refetchDiscounts';
import { type RefusalReason, ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { hasStoredCart, isSignedIn } from '@/commerce/storefront/cart/storedBags';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncAction, awaitableAsyncActionWithError } from '@/core/store/asyncActions';
import { retryCustomer } from '@/customer/account/customerRetry';
import type { CartNotice, CorlaCart } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { cartActions } from '@/state/slices/cartActions';
import { holdCheckout } from './pendingChanges';
import { requireChange } from './requireChange';

/**
 * Changes the shopper's bag; nothing else may change it. Each function puts its result into the store, and gives it to
 * the caller. Notices for the shopper, such as low stock, collect in the store's `cart.notices` until `dismissCartNotices`.
 *
 * A failure doesn't prove that nothing was changed. After `NoAnswer`, and even after a refusal, a request of the same press
 * may still have an effect; `catchUpCart` then puts the changed bag into the store.
 */

/** The changed bag, or the failure, with a reason if the shop gave one. */
export type CartOutcome = { data?: CorlaCart; error?: unknown; reason?: RefusalReason };

type Work = (bag: Awaited<ReturnType<typeof openBag>>) => Promise<CorlaCart>;
type Step = [types: typeof cartActions.add, dispatch: Dispatch, name: string, data: object];

/** Loads the commerce layer, which is large, only when there is a bag to read or change. */
const openBag = async () => (await import('@/commerce/storefront/cart/openBag')).openBag();

const refetchProduct = async (product: CorlaProduct): Promise<unknown> =>
  (await import('@/commerce/products/queries/fetchShopifyProduct')).refetchProduct(product);

async function runCartAction(work: Work, ...step: Step): Promise<CartOutcome> {
  const outcome = await awaitableAsyncActionWithError(openBag().then(work), ...step);
  const { data, items = [] } = outcome.data ?? {};
  // The shop forgets a member when their token ends, and a changed bag then has no prices of theirs until it is read.
  const isChange = step[0] !== cartActions.get;
  if (isChange && items.length && isSignedIn() && !data?.buyerIdentity.customer) void fetchCart(step[1]);
  return outcome.error instanceof ShopifyError ? { ...outcome, reason: outcome.error.reason } : outcome;
}

/**
 * Makes checkouts wait for a change. Of several changes of one thing, the newest counts. Stock that is short is no failure:
 * the bag shows it.
 */
function hold(outcome: Promise<CartOutcome>, thing?: string): Promise<CartOutcome> {
  const end = outcome.then(({ reason }): unknown => {
    if (reason === 'fewerLeft') return undefined;
    return requireChange(outcome);
  });
  holdCheckout(end, thing);
  return outcome;
}

const readCart = async (): Promise<CorlaCart> =>
  (await hasStoredCart()) ? (await openBag()).fetch() : { items: [] };

/** Reads the bag. A customer whose record could not be loaded before is loaded too, but not waited for. */
export function fetchCart(dispatch: Dispatch): Promise<CorlaCart | undefined> {
  retryCustomer().catch(logError);
  return awaitableAsyncAction(readCart(), cartActions.get, dispatch, 'fetchCart');
}

/** Loads a change into the store for which nobody waits any more, or which another tab has made. */
export const catchUpCart = (dispatch: Dispatch): Promise<CartOutcome> =>
  runCartAction((bag) => bag.catchUp(), cartActions.get, dispatch, 'catchUpCart', {});

/** Reads the bag as its checkout shall know it: with the member's token of now, and the prices of their country. */
export const fetchCartToPay = (dispatch: Dispatch): Promise<CartOutcome> =>
  runCartAction((bag) => bag.fetchToPay(), cartActions.get, dispatch, 'fetchCartToPay', {});

/**
 * Puts a variant into the bag. A line that was removed comes back with its `attributes`: the shop may have set them.
 * `pressedAt` is for a press that has done something else before.
 */
export async function addToCart(
  dispatch: Dispatch,
  variantId: string,
  product?: CorlaProduct,
  qty?: number,
  attributes?: AttributeInput[],
  pressedAt?: number,
): Promise<CartOutcome> {
  const add: Work = (bag) => bag.add(variantId, qty, product, attributes, pressedAt);
  const adding = runCartAction(add, cartActions.add, dispatch, 'addToCart', { variantId, product, qty });
  const outcome = await hold(adding);
  if (outcome.data) refetchDiscounts().catch(logError);
  const isGone = outcome.reason === 'soldOut' || outcome.reason === 'withdrawn';
  if (isGone && product) refetchProduct(product).catch(logError);
  return outcome;
}

/** Removes the bag. The next addition starts a new one. */
export async function destroyCart(dispatch: Dispatch): Promise<void> {
  const bag = await openBag();
  await awaitableAsyncAction(bag.forget(), cartActions.destroy, dispatch, 'destroyCart');
}

/** Moves the contents of an expired, unpaid bag into another one. */
export async function refillCart(dispatch: Dispatch, expired: CorlaCart): Promise<void> {
  await hold(runCartAction((bag) => bag.refill(expired), cartActions.add, dispatch, 'refillCart', {}));
}

/** Removes a bag that was paid for, unless the shopper has another one by now. */
export async function endCart(dispatch: Dispatch, cartId: string | undefined): Promise<void> {
  if (!cartId) return;
  // Without an id, the shop has said before that the bag is gone.
  const currentId = (await (await openBag()).getId()) ?? cartId;
  if (currentId === cartId) await destroyCart(dispatch);
}

export const removeItemsFromCart = (dispatch: Dispatch, ...itemIds: string[]): Promise<CartOutcome> =>
  hold(
    runCartAction((bag) => bag.setQuantity(itemIds, 0), cartActions.remove, dispatch, 'removeItemsFromCart', {
      itemIds,
    }),
  );

/** Sets a line's quantity; 0 removes the line. `pressedAt` is for a press that has done something else before. */
export function updateCartItemQty(
  dispatch: Dispatch,
  itemId: string,
  qty: number,
  pressedAt?: number,
): Promise<CartOutcome> {
  const set: Work = (bag) => bag.setQuantity([itemId], qty, pressedAt);
  refetchDiscounts().catch(logError);
  return hold(runCartAction(set, cartActions.update, dispatch, 'updateCartItemQty', { itemId, qty }), itemId);
}

/** Changes the attributes of several lines. Only a checkout does this, so that none has to wait for it. */
export const updateCartItems = (dispatch: Dispatch, lines: CartLineUpdateInput[]): Promise<CartOutcome> =>
  runCartAction((bag) => bag.updateLines(lines), cartActions.update, dispatch, 'updateCartItems', {});

/** Removes the notices, except for some that are to stay. */
export const dismissCartNotices = (dispatch: Dispatch, kept: readonly CartNotice[] = []): unknown =>
  dispatch({ type: cartActions.dismissNotices, value: kept });
