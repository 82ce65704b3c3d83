import type { AsyncState } from '@framework/app-builder/async/asyncState';
import type { Store } from '@framework/app-builder/store/createStore';
import type { CommerceCart } from '@framework/shop-records/cart/CommerceCart';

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
  readonly cart: Pick<Store<AsyncState<Cart>>, 'state' | 'subscribe'>;
  /** Prepares the cart for payment at its `webviewCheckoutUrl`. */
  prepareCheckout(): Promise<Cart>;
  addCartItem(item: CartAddition): Promise<unknown>;
  updateCartItem(line: LineId & { readonly quantity: number }): Promise<unknown>;
  removeCartItem(line: LineId): Promise<unknown>;
};
