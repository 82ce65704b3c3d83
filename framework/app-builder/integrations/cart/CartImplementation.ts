import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';

type Cart = CommerceCart | undefined;
type WholeCart = Cart | Promise<Cart>;
type Line = { readonly id: string };

/**
 * The operations of a source that the cart domain calls. Each answer is the whole cart, if there is one. A call fails
 * if the source lacks the operation.
 */
export type CartImplementation = {
  fetchCart(): WholeCart;
  /**
   * Gets the cart ready to be paid for at its `webviewCheckoutUrl`. The cart of a source without this operation always
   * is.
   */
  prepareCheckout?(): WholeCart;
  addCartItem(input: { productId?: string; variantId?: string; quantity?: number }): WholeCart;
  updateCartItem(input: Line & { quantity: number }): WholeCart;
  removeCartItem(input: Line): WholeCart;
  addBillingAddress(input: unknown): WholeCart;
  removeBillingAddress(input: unknown): WholeCart;
  updateBillingAddress(input: unknown): WholeCart;
  addShippingAddress(input: unknown): WholeCart;
  removeShippingAddress(input: unknown): WholeCart;
  updateShippingAddress(input: unknown): WholeCart;
};
