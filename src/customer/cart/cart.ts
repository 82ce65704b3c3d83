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
 * Changes the shopper's bag, for all screens. The store and the shop call it the cart. The way of "Add to Bag":
 *
 *   addToCart            makes checkouts wait for the press, and puts its outcome into the store
 *     openBag().add        loads the region's shop, and later makes the app's own record of the changed bag
 *       addToBag             says what the press changes (`changeBag.ts`)
 *         reconcileBag         asks the shop until its bag has that, or the press has failed (`reconcileBag.ts`)
 *           sendChange           sends a request (`sendChange.ts`)
 *           receiveAnswer        takes the changed bag (`receiveBag.ts`)
 *           settleTasks          ends the press if the bag shows its outcome (`settleTasks.ts`)
 *
 * After `NoAnswer`, the shop may still make the change; `catchUpCart` then puts the changed bag into the store. After any other
 * failure, the next reading corrects what a request that is still open has changed.
 *
 * Notices for the shopper, such as low stock, collect in the store's `cart.notices` until `dismissCartNotices`.
 */

/** The changed bag, or the failure, with a reason if the shop gave one. */
export type CartOutcome = { data?: CorlaCart; error?: unknown; reason?: RefusalReason };

type BagFunctions = Awaited<ReturnType<typeof loadBag>>;

type CartAction = {
  /** The name under which it is reported. */
  name: string;
  /** The actions that tell the store of its start and its end. */
  types: typeof cartActions.add;
  data?: object;
  work: (bag: BagFunctions) => Promise<CorlaCart>;
};

/** Loads the commerce layer, which is large, only when there is a bag to read or change. */
const loadBag = async () => (await import('@/commerce/storefront/cart/openBag')).openBag();

const refetchProduct = async (product: CorlaProduct): Promise<unknown> =>
  (await import('@/commerce/products/queries/fetchShopifyProduct')).refetchProduct(product);

async function runCartAction(
  dispatch: Dispatch,
  { data: given = {}, name, types, work }: CartAction,
): Promise<CartOutcome> {
  const outcome = await awaitableAsyncActionWithError(loadBag().then(work), types, dispatch, name, given);
  const { data, items = [] } = outcome.data ?? {};
  // The shop forgets a member when their token ends, and a changed bag then has no prices of theirs until it is read.
  const isChange = types !== cartActions.get;
  if (isChange && items.length && isSignedIn() && !data?.buyerIdentity.customer) void fetchCart(dispatch);
  return outcome.error instanceof ShopifyError ? { ...outcome, reason: outcome.error.reason } : outcome;
}

/**
 * Makes checkouts wait for a change. Of several changes of one thing, the newest counts. Stock that is short keeps no
 * checkout from opening: the bag shows it.
 */
function holdCheckoutUnlessShort(outcome: Promise<CartOutcome>, thing?: string): Promise<CartOutcome> {
  const end = outcome.then(({ reason }): unknown => {
    if (reason === 'fewerLeft') return undefined;
    return requireChange(outcome);
  });
  holdCheckout(end, thing);
  return outcome;
}

const readCart = async (): Promise<CorlaCart> =>
  (await hasStoredCart()) ? (await loadBag()).fetch() : { items: [] };

/** Reads the bag. A customer whose record could not be loaded before is loaded too, but not waited for. */
export function fetchCart(dispatch: Dispatch): Promise<CorlaCart | undefined> {
  retryCustomer().catch(logError);
  return awaitableAsyncAction(readCart(), cartActions.get, dispatch, 'fetchCart');
}

/** Loads a change into the store for which nobody waits any more, or which another tab has made. */
export const catchUpCart = (dispatch: Dispatch): Promise<CartOutcome> =>
  runCartAction(dispatch, { name: 'catchUpCart', types: cartActions.get, work: (bag) => bag.catchUp() });

/** Reads the bag as its checkout shall know it: with the member's token of now, and the prices of their country. */
export const fetchCartToPay = (dispatch: Dispatch): Promise<CartOutcome> =>
  runCartAction(dispatch, {
    name: 'fetchCartToPay',
    types: cartActions.get,
    work: (bag) => bag.fetchToPay(),
  });

/** An addition is one piece with the usual attributes, unless these say otherwise. */
type AdditionOptions = {
  quantity?: number;
  /** Those of a line that was removed and comes back: the shop may have set them. */
  attributes?: AttributeInput[];
  /** When the shopper has pressed, if something else came first. */
  pressedAt?: number;
};

/** Puts a variant into the bag. */
export async function addToCart(
  dispatch: Dispatch,
  variantId: string,
  product?: CorlaProduct,
  options: AdditionOptions = {},
): Promise<CartOutcome> {
  const adding = runCartAction(dispatch, {
    data: { variantId, product, qty: options.quantity },
    name: 'addToCart',
    types: cartActions.add,
    work: (bag) => bag.add({ ...options, merchandiseId: variantId, product }),
  });
  const outcome = await holdCheckoutUnlessShort(adding);
  if (outcome.data) refetchDiscounts().catch(logError);
  const isGone = outcome.reason === 'soldOut' || outcome.reason === 'withdrawn';
  if (isGone && product) refetchProduct(product).catch(logError);
  return outcome;
}

/** Removes the bag. The next addition starts a new one. */
export async function destroyCart(dispatch: Dispatch): Promise<void> {
  const bag = await loadBag();
  await awaitableAsyncAction(bag.forget(), cartActions.destroy, dispatch, 'destroyCart');
}

/** Moves the contents of an expired, unpaid bag into another one. */
export async function refillCart(dispatch: Dispatch, expired: CorlaCart): Promise<void> {
  await holdCheckoutUnlessShort(
    runCartAction(dispatch, {
      name: 'refillCart',
      types: cartActions.add,
      work: (bag) => bag.refill(expired),
    }),
  );
}

/** Removes a bag that was paid for, unless the shopper has another one by now. */
export async function endCart(dispatch: Dispatch, cartId: string | undefined): Promise<void> {
  if (!cartId) return;
  // Without an id, the shop has said before that the bag is gone.
  const currentId = (await (await loadBag()).getId()) ?? cartId;
  if (currentId === cartId) await destroyCart(dispatch);
}

export const removeItemsFromCart = (dispatch: Dispatch, ...itemIds: string[]): Promise<CartOutcome> =>
  holdCheckoutUnlessShort(
    runCartAction(dispatch, {
      data: { itemIds },
      name: 'removeItemsFromCart',
      types: cartActions.remove,
      work: (bag) => bag.setQuantity(itemIds, 0),
    }),
  );

/** Sets a line's quantity; 0 removes the line. `pressedAt` is for a press that has done something else before. */
export function updateCartItemQty(
  dispatch: Dispatch,
  itemId: string,
  qty: number,
  pressedAt?: number,
): Promise<CartOutcome> {
  refetchDiscounts().catch(logError);
  const setting = runCartAction(dispatch, {
    data: { itemId, qty },
    name: 'updateCartItemQty',
    types: cartActions.update,
    work: (bag) => bag.setQuantity([itemId], qty, pressedAt),
  });
  return holdCheckoutUnlessShort(setting, itemId);
}

/** Changes the attributes of several lines. Only a checkout does this, so that none has to wait for it. */
export const updateCartItems = (dispatch: Dispatch, lines: CartLineUpdateInput[]): Promise<CartOutcome> =>
  runCartAction(dispatch, {
    name: 'updateCartItems',
    types: cartActions.update,
    work: (bag) => bag.updateLines(lines),
  });

/** Removes the notices, except for some that are to stay. */
export const dismissCartNotices = (dispatch: Dispatch, kept: readonly CartNotice[] = []): unknown =>
  dispatch({ type: cartActions.dismissNotices, value: kept });
