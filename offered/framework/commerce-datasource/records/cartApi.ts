import { normalizePrice } from '@framework/storefront-api/prices';
import { toLineProduct } from '@offered/framework/storefront-api/toLineProduct';
import type { CartApiObjectFragment } from '../operations/responses.generated';
import { cartApiLine } from './cartApiLine';
import { customer } from './customer';
import { itemCount } from './itemCount';
import type { LegacyCart } from './LegacyCart';
import { product } from './product';

/** The cart's own e-mail address and phone number take precedence over those of the customer's account. */
function customerInfo({ customer: node, email, phone }: CartApiObjectFragment['buyerIdentity']) {
  if (!node) return undefined;
  const info = customer(node);
  return { ...info, email: email ?? info.email, phoneHome: phone ?? info.phoneHome };
}

/** Converts a cart of the storefront's newer API. */
export function cartApi(node: CartApiObjectFragment): LegacyCart {
  const lines = node.lines.edges.map((edge) => edge.node);
  const items = lines.map(cartApiLine);
  return {
    id: node.id,
    webviewCheckoutUrl: node.checkoutUrl,
    items,
    productDetails: lines.map(({ merchandise }) => product(toLineProduct(merchandise))),
    subtotal: normalizePrice(node.estimatedCost.subtotalAmount),
    total: normalizePrice(node.estimatedCost.totalAmount),
    tax: normalizePrice(node.estimatedCost.totalTaxAmount),
    itemCount: itemCount(items),
    promos: node.discountCodes.map(({ code, applicable }) => ({ id: code, code, valid: applicable })),
    customerInfo: customerInfo(node.buyerIdentity),
  };
}
