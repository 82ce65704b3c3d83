import { type AsyncState, isLoaded } from '@framework/app-builder/async/asyncState';
import { getFailureMessage } from '@framework/app-builder/async/getFailureMessage';
import { loadInto } from '@framework/app-builder/async/operation';
import { isEqual } from '@framework/app-builder/dql/pipes/isEqual';
import { findShopForPages } from '@framework/app-builder/loader/shopForPages';
import { field, type Stateful, update } from '@framework/app-builder/store/stateful';
import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';
import type { CartAddition, CartImplementation } from './CartImplementation';

type Cart = CommerceCart | undefined;

/** The new quantity of a line of the cart. Without a quantity, the line is removed. */
type LineChange = { readonly id: string; readonly quantity?: number };

type InstanceState = {
  readonly cart: AsyncState<Cart>;
  /** The cart as it was when its checkout was prepared. It stays when the shop deletes the cart after the order. */
  readonly checkout: AsyncState<Cart>;
  /** Whether a component on the page shows the cart. */
  readonly isVisible: boolean;
  /** The changes to which the shop has not responded yet, in the order in which they were made. */
  readonly pendingChanges: readonly (CartAddition | LineChange)[];
};

/** Creates the cart of a page: the products that the shopper is about to buy. */
export function createCartInstance(
  source: CartImplementation,
  id: string,
  instance: Stateful<InstanceState>,
) {
  const initialState: InstanceState = {
    cart: { status: 'idle', payload: undefined },
    checkout: { status: 'idle', payload: undefined },
    isVisible: false,
    pendingChanges: [],
  };
  const cart = field(instance, 'cart');
  const pendingChanges = field(instance, 'pendingChanges');

  /** Whether the visible failure is a change that the shop has refused. */
  let isRefused = false;

  const queue: (() => Promise<void>)[] = [];
  /** Runs one call after another. Each response is the whole cart, so a late one would undo newer changes. */
  async function enqueue(call: () => Promise<void>) {
    queue.push(call);
    if (queue.length > 1) return;
    while (queue[0]) {
      await queue[0]();
      queue.shift();
    }
  }

  /** Loads the cart, or changes it. The existing cart stays visible until the shop responds, and if it refuses. */
  async function request(call: () => Cart | Promise<Cart>, isChange: boolean) {
    const before = cart.state;
    const { payload } = before;
    const hasCart = payload !== undefined || isLoaded(before);
    cart.setState({ status: hasCart ? 'loading-more' : 'loading', payload });
    try {
      cart.setState({ status: 'success', payload: await call() });
      isRefused = false;
    } catch (error) {
      const reason = getFailureMessage(error);
      cart.setState({ status: 'failure', payload, failure: reason });
      isRefused = isChange;
      // Not every page displays the error itself.
      if (isChange && reason) findShopForPages()?.showMessage(reason);
    }
  }
  const fetchCart = () => request(() => source.fetchCart(), false);

  /** Reloads the cart after a change elsewhere. The reason of a refused change stays visible until the next request. */
  async function sync() {
    if (!isRefused) return fetchCart();
    const before = cart.state;
    try {
      const payload = await source.fetchCart();
      // A cart that no longer exists removes the refusal, too.
      isRefused = payload !== undefined || before.payload === undefined;
      cart.setState(isRefused ? { ...before, payload } : { status: 'success', payload });
    } catch {
      // The cart stays as it is.
    }
  }

  const change =
    <I>(call: (input: I) => Cart | Promise<Cart>) =>
    (input: I) =>
      enqueue(() => request(() => call(input), true));

  /** A change of the cart's contents, which is pending until the shop responds. */
  const changeItems =
    <I extends CartAddition | LineChange>(call: (input: I) => Cart | Promise<Cart>) =>
    (input: I) => {
      pendingChanges.setState([...pendingChanges.state, input]);
      enqueue(async () => {
        await request(() => call(input), true);
        pendingChanges.setState(pendingChanges.state.filter((pending) => pending !== input));
      });
    };

  return {
    ...initialState,
    id,
    fetchCart() {
      update(instance, { isVisible: true });
      enqueue(fetchCart);
    },
    syncCart: () => enqueue(sync),
    prepareCheckout: loadInto(field(instance, 'checkout'), () =>
      source.prepareCheckout ? source.prepareCheckout() : source.fetchCart(),
    ),
    addCartItem: changeItems((item: CartAddition) => source.addCartItem(item)),
    updateCartItem: changeItems((line: Required<LineChange>) => source.updateCartItem(line)),
    removeCartItem: changeItems((line: LineChange) => source.removeCartItem(line)),
    addBillingAddress: change((address: unknown) => source.addBillingAddress(address)),
    removeBillingAddress: change((address: unknown) => source.removeBillingAddress(address)),
    updateBillingAddress: change((address: unknown) => source.updateBillingAddress(address)),
    addShippingAddress: change((address: unknown) => source.addShippingAddress(address)),
    removeShippingAddress: change((address: unknown) => source.removeShippingAddress(address)),
    updateShippingAddress: change((address: unknown) => source.updateShippingAddress(address)),
    /** Returns a line's last requested quantity until the shop has responded; 0 for a line that is being removed. */
    getPendingQuantity(lineId: string): number | undefined {
      const pending = pendingChanges.state.findLast((each) => 'id' in each && each.id === lineId);
      return pending && (pending.quantity ?? 0);
    },
    /** Whether this exact item is being added to the cart. */
    isAdding: (item: CartAddition) => pendingChanges.state.some((pending) => isEqual(pending, item)),
  };
}
