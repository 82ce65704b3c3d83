import type { CommerceCart } from '@framework/shop-records/CommerceProduct';
import { createObservableValue, type StateService } from '@framework/state/createExternalState';
import { useState, useSyncExternalStore } from 'react';
import { isEqual } from '../dql/pipes/isEqual';
import { findShopForPages } from '../loader/shopForPages';
import { type AsyncState, getFailureMessage, isLoaded, loadInto } from '../store/asyncState';
import { field, type Stateful, update } from '../store/records';

export type Cart = CommerceCart | undefined;

/** A product to add to the cart. */
export type CartAddition = {
  readonly productId?: string;
  readonly variantId?: string;
  readonly quantity?: number;
  /** The selected values by option name, for a product whose variants the page doesn't have. */
  readonly selectedOptions?: Readonly<Record<string, unknown>>;
};

/** A line of the cart. */
type LineId = { readonly id: string };

/** The cart of an app, and the functions that change it. They resolve after the change, or reject with the reason. */
export type CartImplementation = {
  readonly cart: Pick<StateService<AsyncState<Cart>>, 'getState' | 'subscribe'>;
  /** Prepares the cart for payment at its `webviewCheckoutUrl`. */
  prepareCheckout(): Promise<Cart>;
  addCartItem(item: CartAddition): Promise<unknown>;
  updateCartItem(line: LineId & { readonly quantity: number }): Promise<unknown>;
  removeCartItem(line: LineId): Promise<unknown>;
};

/** The new quantity of a line of the cart. Without a quantity, the line is removed. */
type LineChange = { readonly id: string; readonly quantity?: number };

type InstanceState = {
  /** The cart as it was when its checkout was prepared. It stays when the shop deletes the cart after the order. */
  readonly checkout: AsyncState<Cart>;
  /** The changes to which the shop has not responded yet, in the order in which they were made. */
  readonly pendingChanges: readonly (CartAddition | LineChange)[];
  /** Why the newest change was refused. */
  readonly refusal?: { readonly cartId?: string; readonly reason: string };
};

export type CartInstance = ReturnType<typeof createCartInstance>;

/** Creates the functions with which a page changes the cart. */
export function createCartInstance(
  source: CartImplementation,
  id: string,
  instance: Stateful<InstanceState>,
) {
  const initialState: InstanceState = {
    checkout: { status: 'idle', payload: undefined },
    pendingChanges: [],
  };

  let newestChange: object | undefined;
  async function change(input: CartAddition | LineChange, send: () => Promise<unknown>) {
    newestChange = input;
    update(instance, { pendingChanges: [...instance.getState().pendingChanges, input] });
    let refusal: InstanceState['refusal'];
    try {
      await send();
    } catch (error) {
      const reason = getFailureMessage(error);
      refusal = { cartId: source.cart.getState().payload?.id, reason };
      // Not every page displays the error itself.
      if (reason) findShopForPages()?.showMessage(reason);
    }
    if (input === newestChange) update(instance, { refusal });
    update(instance, { pendingChanges: instance.getState().pendingChanges.filter((each) => each !== input) });
  }

  return {
    ...initialState,
    id,
    cart: source.cart,
    prepareCheckout: loadInto(field(instance, 'checkout'), () => source.prepareCheckout()),
    addCartItem: (item: CartAddition) => change(item, () => source.addCartItem(item)),
    updateCartItem: (line: Required<LineChange>) => change(line, () => source.updateCartItem(line)),
    removeCartItem: (line: LineChange) => change(line, () => source.removeCartItem(line)),
    /** Returns a line's last requested quantity until the shop has responded; 0 for a line that is being removed. */
    getPendingQuantity(lineId: string): number | undefined {
      const pending = instance
        .getState()
        .pendingChanges.findLast((each) => 'id' in each && each.id === lineId);
      return pending && (pending.quantity ?? 0);
    },
    /** Whether this exact item is being added to the cart. */
    isAdding: (item: CartAddition) =>
      instance.getState().pendingChanges.some((pending) => isEqual(pending, item)),
  };
}

const NO_CART = createObservableValue<AsyncState<Cart>>({ status: 'failure', payload: undefined });

/** Returns the cart, whether this page is changing it, and why its newest change was refused. */
export function useCartState(instance?: CartInstance): AsyncState<Cart> {
  const { cart = NO_CART, pendingChanges = [], refusal } = instance ?? {};
  const state = useSyncExternalStore(cart.subscribe, cart.getState, cart.getState);
  // A refusal is shown only where the cart was visible, and not for the next cart.
  const [previousRefusal] = useState(refusal);
  const { payload } = state;
  if (pendingChanges.length) return { status: isLoaded(state) ? 'loading-more' : 'loading', payload };
  const isRefused =
    refusal && refusal !== previousRefusal && [undefined, payload?.id].includes(refusal.cartId);
  return isRefused ? { status: 'failure', payload, failure: refusal.reason } : state;
}
