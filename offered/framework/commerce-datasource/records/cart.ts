import { normalizePrice } from '@framework/storefront-api/prices';
import { itemCount } from '@offered/framework/commerce-datasource/records/itemCount';
import type { LegacyCart, LegacyPromo } from '@offered/framework/commerce-datasource/records/LegacyCart';
import type { CartFragment, DiscountApplicationFragment } from '../operations/responses.generated';
import { cartItem } from './cartItem';
import { mailingAddressInputToAddress } from './mailingAddressInputToAddress';
import type { PendingPayment } from './PendingPayment';
import { product } from './product';
import { shipment } from './shipment';

/** Converts a discount. Only a code that the shopper has entered can be invalid. */
function checkoutPromo(id: string, node: DiscountApplicationFragment): LegacyPromo {
  const value = node.value.__typename === 'MoneyV2' ? normalizePrice(node.value) : undefined;
  return node.__typename === 'DiscountCodeApplication'
    ? { id, code: node.code, valid: node.applicable, title: '', value }
    : { id, code: node.title, valid: true, title: node.title, value };
}

/** Converts a checkout, the storefront's older kind of cart. */
export function cart(node: CartFragment, payment?: PendingPayment): LegacyCart {
  const lines = node.lineItems.edges.map((edge) => edge.node);
  const items = lines.map(cartItem);
  const cartShipment = shipment(node.shippingAddress, node.shippingLine);
  return {
    id: node.id,
    items,
    productDetails: lines.flatMap(({ variant }) => (variant ? product(variant.product) : [])),
    subtotal: normalizePrice(node.lineItemsSubtotalPrice),
    total: normalizePrice(node.totalPriceV2),
    tax: normalizePrice(node.totalTaxV2),
    shipping: normalizePrice(node.shippingLine?.priceV2),
    itemCount: itemCount(items),
    promos: node.discountApplications.edges.map((edge) => checkoutPromo(edge.cursor, edge.node)),
    shipments: cartShipment ? [cartShipment] : [],
    payments: payment && [{ amount: normalizePrice(payment.paymentAmount) }],
    billingAddress: mailingAddressInputToAddress(payment?.billingAddress),
    webviewCheckoutUrl: node.webUrl,
  };
}
