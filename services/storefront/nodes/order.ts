import { formatAmount } from '@services/seed/prices';
import { getVariants } from '@services/seed/variants';
import { orderNode as loyaltyOrderNode } from '@services/vosk/nodes/order';
import { createConnection, emptyConnection } from '../connection';
import type { WebOrder } from '../customers/orders';
import type { RequestContext } from '../scope';
import { mailingAddressNode } from './mailingAddress';
import { noMetafields } from './metafield';
import { variantNode } from './product';

type Money = { amount: string; currencyCode: string };

const subtract = (money: Money, other: Money): Money => ({
  ...money,
  amount: formatAmount(Math.max(0, Math.round((Number(money.amount) - Number(other.amount)) * 100))),
});

/** Products in orders older than this many days are no longer sold, and the orders contain no variant of them. */
const MAX_AGE_DAYS = 400;

/** The storefront's names for the loyalty back-end's delivery states. */
const FULFILLMENT_STATUS: Record<string, string> = { FULFILLED: 'FULFILLED', PARTIAL: 'PARTIALLY_FULFILLED' };

export function orderNode(scope: RequestContext, { order, id, scope: loyaltyScope, account }: WebOrder) {
  const loyaltyOrder = loyaltyOrderNode(loyaltyScope, order);
  const {
    totalAmount: total,
    totalCurrentAmount: currentTotal,
    taxAmount: tax,
    shippingAmount: shipping,
  } = loyaltyOrder;
  const zero = subtract(total, total);
  const orderNumber = Number(order.number.replace(/\D/g, ''));

  const lines = order.lines.flatMap(({ product, sku }, index) => {
    const line = loyaltyOrder.lineItems[index];
    const variant = getVariants(product, scope.store.region).find((candidate) => candidate.sku === sku);
    if (!line) return [];
    return {
      title: line.title,
      quantity: line.quantity,
      currentQuantity: order.isVoided ? 0 : line.quantity - line.refundedQuantity,
      customAttributes: [],
      discountAllocations: [],
      discountedTotalPrice: line.netAmount,
      originalTotalPrice: line.netAmount,
      variant: variant && order.ageInDays < MAX_AGE_DAYS ? variantNode(scope, product, variant) : null,
    };
  });
  const fulfillment = {
    trackingCompany: 'Parcel Post',
    trackingInfo: [{ number: `PP${orderNumber}US`, url: loyaltyOrder.trackingUrl }],
    fulfillmentLineItems: createConnection(() =>
      lines.map((lineItem) => ({ lineItem, quantity: lineItem.quantity })),
    ),
  };

  return {
    __typename: 'Order',
    id,
    name: order.number,
    orderNumber,
    email: account.email,
    phone: account.phone,
    processedAt: loyaltyOrder.orderedAt,
    canceledAt: order.isVoided ? loyaltyOrder.orderedAt : null,
    edited: false,
    currencyCode: total.currencyCode,
    customerLocale: 'en',
    customerUrl: null,
    statusUrl: `${scope.storeUrl}/orders/${order.shopifyId}`,
    financialStatus: loyaltyOrder.financialStatus,
    fulfillmentStatus: FULFILLMENT_STATUS[loyaltyOrder.fulfillmentStatus ?? ''] ?? 'UNFULFILLED',
    shippingAddress: account.shippingAddress ? mailingAddressNode(account.shippingAddress) : null,
    lineItems: createConnection(() => lines),
    successfulFulfillments: loyaltyOrder.trackingUrl && !order.isVoided ? [fulfillment] : [],
    discountApplications: emptyConnection,
    subtotalPriceV2: subtract(subtract(total, tax), shipping),
    totalPriceV2: total,
    totalTaxV2: tax,
    totalShippingPriceV2: shipping,
    totalRefundedV2: order.isVoided ? zero : subtract(total, currentTotal),
    originalTotalPrice: total,
    originalTotalDuties: null,
    currentSubtotalPrice: order.isVoided ? zero : subtract(subtract(currentTotal, tax), shipping),
    currentTotalPrice: currentTotal,
    currentTotalTax: order.isVoided ? zero : tax,
    currentTotalDuties: null,
    metafields: noMetafields,
  };
}
