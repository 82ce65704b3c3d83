import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { getFailureMessage } from '@framework/app-builder/async/getFailureMessage';
import { loadInto } from '@framework/app-builder/async/operation';
import { isEqual } from '@framework/app-builder/dql/pipes/isEqual';
import { findShopForPages } from '@framework/app-builder/loader/shopForPages';
import { field, type Stateful, update } from '@framework/app-builder/store/stateful';
import type { Cart, CartAddition, CartImplementation } from './CartImplementation';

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
    update(instance, { pendingChanges: [...instance.state.pendingChanges, input] });
    let refusal: InstanceState['refusal'];
    try {
      await send();
    } catch (error) {
      const reason = getFailureMessage(error);
      refusal = { cartId: source.cart.state.payload?.id, reason };
      // Not every page displays the error itself.
      if (reason) findShopForPages()?.showMessage(reason);
    }
    if (input === newestChange) update(instance, { refusal });
    update(instance, { pendingChanges: instance.state.pendingChanges.filter((each) => each !== input) });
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
      const pending = instance.state.pendingChanges.findLast((each) => 'id' in each && each.id === lineId);
      return pending && (pending.quantity ?? 0);
    },
    /** Whether this exact item is being added to the cart. */
    isAdding: (item: CartAddition) => instance.state.pendingChanges.some((pending) => isEqual(pending, item)),
  };
}
