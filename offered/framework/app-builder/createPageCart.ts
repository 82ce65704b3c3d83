import type {
  Cart,
  CartAddition,
  CartImplementation,
} from '@framework/app-builder/integrations/createCartInstance';
import { type AsyncState, getFailureMessage } from '@framework/app-builder/store/asyncState';
import { createObservableValue } from '@framework/state/createExternalState';
import { runExclusive } from '@framework/storage/runExclusive';

/** A shop whose functions all return the whole cart. */
type Shop = {
  fetchCart(): Promise<Cart>;
  addCartItem(item: CartAddition): Promise<Cart>;
  updateCartItem(line: { id: string; quantity: number }): Promise<Cart>;
  removeCartItem(line: { id: string }): Promise<Cart>;
};

/** Creates the cart of published pages for a shop, without the cart of an app. */
export function createPageCart(shop: Shop): CartImplementation {
  const cart = createObservableValue<AsyncState<Cart>>({ status: 'loading', payload: undefined });
  /** Runs one call after another, since a late response would undo newer changes. */
  const run = (call: () => Promise<Cart>) =>
    runExclusive('pageCart', async () => {
      const payload = await call();
      cart.setState({ status: 'success', payload });
      return payload;
    });
  run(shop.fetchCart).catch((error) =>
    cart.setState({ status: 'failure', payload: undefined, failure: getFailureMessage(error) }),
  );
  return {
    cart,
    prepareCheckout: () => run(shop.fetchCart),
    addCartItem: (item) => run(() => shop.addCartItem(item)),
    updateCartItem: (line) => run(() => shop.updateCartItem(line)),
    removeCartItem: (line) => run(() => shop.removeCartItem(line)),
  };
}
