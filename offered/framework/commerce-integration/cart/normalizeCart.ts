import { normalizePrice } from '@framework/storefront-api/prices';
import { toLineProduct } from '@offered/framework/storefront-api/toLineProduct';
import type { CartApiLineFragment, CartApiObjectFragment } from '../operations/responses.generated';
import { normalizeProduct } from '../product/normalizeProduct';
import { normalizeVariant } from '../product/normalizeVariant';

export function normalizeCartItem(line: CartApiLineFragment) {
  const { product: cartProduct, ...variant } = line.merchandise;
  const product = normalizeProduct(toLineProduct(line.merchandise));
  return {
    description: cartProduct.description,
    id: line.id,
    product,
    productId: cartProduct.id,
    quantity: line.quantity,
    slug: cartProduct.handle,
    totalPrice: normalizePrice(line.estimatedCost.totalAmount),
    variant: normalizeVariant(variant, product.options),
  };
}

export function normalizeCart(cart: CartApiObjectFragment) {
  const lines = cart.lines.edges.map(({ node }) => node);
  return {
    id: cart.id,
    itemCount: lines.reduce((count, { quantity }) => count + quantity, 0),
    items: lines.map(normalizeCartItem),
    subtotal: normalizePrice(cart.estimatedCost.subtotalAmount),
    taxTotal: normalizePrice(cart.estimatedCost.totalTaxAmount),
    total: normalizePrice(cart.estimatedCost.totalAmount),
    webviewCheckoutUrl: cart.checkoutUrl,
  };
}
