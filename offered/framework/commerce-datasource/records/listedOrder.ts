import { normalizePrice } from '@framework/storefront-api/prices';
import type { OrderFragment } from '../operations/responses.generated';
import type { LegacyOrder } from './LegacyOrder';
import { orderItem } from './orderItem';
import { orderShipments } from './orderShipments';

export function order(node: OrderFragment, customerName = ''): LegacyOrder {
  return {
    confirmationStatus: node.fulfillmentStatus ?? undefined,
    creationDate: new Date(node.processedAt),
    currency: node.currencyCode,
    customerName,
    orderId: String(node.orderNumber),
    orderTax: normalizePrice(node.totalTaxV2),
    orderToken: node.id,
    orderTotal: normalizePrice(node.totalPriceV2),
    payments: [],
    paymentStatus: node.financialStatus ?? undefined,
    productItems: node.lineItems?.edges.map((edge) => orderItem(edge.node)) ?? [],
    status: node.fulfillmentStatus,
    shipments: orderShipments(node),
  };
}
