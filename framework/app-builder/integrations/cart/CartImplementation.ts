import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';

type Cart = CommerceCart | undefined;
type WholeCart = Cart | Promise<Cart>;
type LineId = { readonly id: string };

/** A product to add to the cart. */
export type CartAddition = {
  readonly productId?: string;
  readonly variantId?: string;
  readonly quantity?: number;
  /** The selected values by option name, for a product whose variants the page doesn't have. */
  readonly selectedOptions?: Readonly<Record<string, unknown>>;
};

/**
 * The operations of a source that the cart domain calls. Each resolves to the whole cart, if there is one. A call fails
 * if the source lacks the operation.
 */
export type CartImplementation = {
  fetchCart(): WholeCart;
  /**
   * Prepares the cart for payment at its `webviewCheckoutUrl`. Without this operation, the cart of a source is always
   * ready.
   */
  prepareCheckout?(): WholeCart;
  addCartItem(input: CartAddition): WholeCart;
  updateCartItem(input: LineId & { quantity: number }): WholeCart;
  removeCartItem(input: LineId): WholeCart;
  addBillingAddress(input: unknown): WholeCart;
  removeBillingAddress(input: unknown): WholeCart;
  updateBillingAddress(input: unknown): WholeCart;
  addShippingAddress(input: unknown): WholeCart;
  removeShippingAddress(input: unknown): WholeCart;
  updateShippingAddress(input: unknown): WholeCart;
};
