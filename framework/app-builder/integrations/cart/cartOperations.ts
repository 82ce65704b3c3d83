import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { findShopForPages } from '@framework/app-builder/loader/shopForPages';
import { createLens } from '@framework/app-builder/store/lenses';
import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';
import { asyncValue } from '../domain/asyncValue';
import { type Behavior, reduceOn } from '../domain/behavior';
import { callsFor, queueCalls } from '../domain/callQueue';
import type { InstanceArguments } from '../domain/domainActions';
import { createActionFactory } from '../domain/recordActions';
import type { CartAddition, CartImplementation } from './CartImplementation';

type Arguments = InstanceArguments<CartImplementation>;
type Cart = CommerceCart | undefined;

/** The new quantity of a line of the cart. Without a quantity, the line is removed. */
type LineChange = { readonly id: string; readonly quantity?: number };

/** A change to the cart to which the shop has not responded yet: another quantity of a line, or a further item. */
export type PendingChange = CartAddition | LineChange;

const action = createActionFactory(({ instanceId }: Arguments) => ({ instanceId }));

const operation = <K extends Exclude<keyof CartImplementation, 'fetchCart' | 'prepareCheckout'>>(name: K) =>
  action(
    `cart:instance:${name}`,
    (cart, input: Parameters<CartImplementation[K]>[0]) => [{ ...cart, input }] as const,
  );

export const cartActions = {
  fetchCart: action('cart:instance:fetchCart', (cart) => [cart] as const),
  prepareCheckout: action('cart:instance:prepareCheckout', (cart) => [cart] as const),
  /** Refetches the cart after a change elsewhere. */
  syncCart: action('cart:instance:followCart', (cart) => [cart] as const),
  addCartItem: operation('addCartItem'),
  updateCartItem: operation('updateCartItem'),
  removeCartItem: operation('removeCartItem'),
  addBillingAddress: operation('addBillingAddress'),
  removeBillingAddress: operation('removeBillingAddress'),
  updateBillingAddress: operation('updateBillingAddress'),
  addShippingAddress: operation('addShippingAddress'),
  removeShippingAddress: operation('removeShippingAddress'),
  updateShippingAddress: operation('updateShippingAddress'),
};

/** Removes the cart once the shop no longer has it. Components don't use this action. */
export const destroyCartData = action('cart:instance:destroyCartData', () => undefined);

/** The shop has responded to a change, so it is no longer pending. */
export const changeCompleted = action(
  'cart:instance:changeCompleted',
  (_cart, change: PendingChange) => change,
);

type PendingAction = readonly [Arguments & { readonly input: PendingChange }];

const followedBy = ([{ input, ...cart }]: PendingAction) => [changeCompleted.bind(cart).create(input)];

const cart = asyncValue({
  actionKey: 'cart:data:cartData.async',
  lens: createLens<AsyncState<Cart>>(),
});

const checkout = asyncValue({
  actionKey: 'cart:data:checkout.async',
  lens: createLens<AsyncState<Cart>>(),
});

/** The cart at checkout. It stays when the shop deletes the shopper's cart after the order. */
export const checkoutBehaviors: readonly Behavior<AsyncState<Cart>>[] = [
  checkout.stateUpdates,
  checkout.fetchOn(cartActions.prepareCheckout, ([{ instance }]) =>
    instance.prepareCheckout ? instance.prepareCheckout() : instance.fetchCart(),
  ),
];

const operations = [
  callsFor(cartActions.fetchCart, ([{ instance }]) => instance.fetchCart(), { kind: 'fetch' }),
  callsFor(cartActions.syncCart, ([{ instance }]) => instance.fetchCart(), { kind: 'sync' }),
  callsFor(cartActions.addCartItem, ([{ input, instance }]) => instance.addCartItem(input), { followedBy }),
  callsFor(cartActions.updateCartItem, ([{ input, instance }]) => instance.updateCartItem(input), {
    followedBy,
  }),
  callsFor(cartActions.removeCartItem, ([{ input, instance }]) => instance.removeCartItem(input), {
    followedBy,
  }),
  callsFor(cartActions.addBillingAddress, ([{ input, instance }]) => instance.addBillingAddress(input)),
  callsFor(cartActions.removeBillingAddress, ([{ input, instance }]) => instance.removeBillingAddress(input)),
  callsFor(cartActions.updateBillingAddress, ([{ input, instance }]) => instance.updateBillingAddress(input)),
  callsFor(cartActions.addShippingAddress, ([{ input, instance }]) => instance.addShippingAddress(input)),
  callsFor(cartActions.removeShippingAddress, ([{ input, instance }]) =>
    instance.removeShippingAddress(input),
  ),
  callsFor(cartActions.updateShippingAddress, ([{ input, instance }]) =>
    instance.updateShippingAddress(input),
  ),
];

export const cartBehaviors: readonly Behavior<AsyncState<Cart>>[] = [
  cart.stateUpdates,
  reduceOn(destroyCartData, () => () => createIdleState<Cart>(undefined)),
  // Each response is the whole cart, so without a queue a late response would undo newer changes.
  queueCalls(cart.creatorsOf, operations, {
    canceledBy: destroyCartData,
    // Not every page displays the error itself.
    onRefusal: (reason) => reason && findShopForPages()?.showMessage(reason),
  }),
];
