import { type AsyncState, isLoaded } from '@framework/app-builder/async/asyncState';
import { createStore } from '@framework/app-builder/store/createStore';
import { useState, useSyncExternalStore } from 'react';
import type { Cart } from './CartImplementation';
import type { CartInstance } from './createCartInstance';

const NO_CART = createStore<AsyncState<Cart>>({ status: 'failure', payload: undefined });

/** Returns the cart, whether this page is changing it, and why its newest change was refused. */
export function useCartState(instance?: CartInstance): AsyncState<Cart> {
  const { cart = NO_CART, pendingChanges = [], refusal } = instance ?? {};
  const getState = () => cart.state;
  const state = useSyncExternalStore(cart.subscribe, getState, getState);
  // A refusal is shown only where the cart was visible, and not for the next cart.
  const [previousRefusal] = useState(refusal);
  const { payload } = state;
  if (pendingChanges.length) return { status: isLoaded(state) ? 'loading-more' : 'loading', payload };
  const isRefused =
    refusal && refusal !== previousRefusal && [undefined, payload?.id].includes(refusal.cartId);
  return isRefused ? { status: 'failure', payload, failure: refusal.reason } : state;
}
