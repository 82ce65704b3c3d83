import type { PaymentFragment } from '@framework/storefront-api/fragments.generated';
import { normalizePrice } from '@framework/storefront-api/prices';
import type { OrderFragment } from '../operations/responses.generated';
import { customerAddress } from './customerAddress';
import { fullName } from './fullName';
import type { LegacyOrder } from './LegacyOrder';
import { orderItem } from './orderItem';
import { orderShipments } from './orderShipments';
import { payment as toPayment } from './payment';

export function order(
  node: OrderFragment,
  payment?: PaymentFragment | null,
  customerName?: string,
): LegacyOrder {
  const card = payment?.creditCard;
  return {
    billingAddress: customerAddress(payment?.billingAddress) ?? undefined,
    confirmationStatus: node.fulfillmentStatus ?? undefined,
    creationDate: new Date(node.processedAt),
    currency: node.currencyCode,
    customerName: customerName ?? fullName(card?.firstName, card?.lastName),
    orderId: String(node.orderNumber),
    orderTax: normalizePrice(node.totalTaxV2),
    orderToken: node.id,
    orderTotal: normalizePrice(node.totalPriceV2),
    payments: payment ? [toPayment(payment)] : [],
    paymentStatus: node.financialStatus ?? undefined,
    productItems: node.lineItems?.edges.map((edge) => orderItem(edge.node)) ?? [],
    status: node.fulfillmentStatus,
    shipments: orderShipments(node),
  };
}
