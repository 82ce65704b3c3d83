import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';

type Cart = CommerceCart | undefined;
type WholeCart = Cart | Promise<Cart>;
type Line = { readonly id: string };

/** A product to be put into the cart. */
export type CartAddition = {
  readonly productId?: string;
  readonly variantId?: string;
  readonly quantity?: number;
  /** The shopper's choice by the names of the options, for a product whose variants the page doesn't know. */
  readonly selectedOptions?: Readonly<Record<string, unknown>>;
};

/**
 * The operations of a source that the cart domain calls. Each response is the whole cart, if there is one. A call fails
 * if the source lacks the operation.
 */
export type CartImplementation = {
  fetchCart(): WholeCart;
  /**
   * Gets the cart ready to be paid for at its `webviewCheckoutUrl`. The cart of a source without this operation always
   * is.
   */
  prepareCheckout?(): WholeCart;
  addCartItem(input: CartAddition): WholeCart;
  updateCartItem(input: Line & { quantity: number }): WholeCart;
  removeCartItem(input: Line): WholeCart;
  addBillingAddress(input: unknown): WholeCart;
  removeBillingAddress(input: unknown): WholeCart;
  updateBillingAddress(input: unknown): WholeCart;
  addShippingAddress(input: unknown): WholeCart;
  removeShippingAddress(input: unknown): WholeCart;
  updateShippingAddress(input: unknown): WholeCart;
};
