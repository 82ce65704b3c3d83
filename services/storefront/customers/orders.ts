import type { Session } from '@services/core/testSessions';
import { type Account, listAccounts } from '@services/customerAccount/accounts';
import { getHash } from '@services/seed/hash';
import { formatAmount } from '@services/seed/prices';
import { getVariants } from '@services/seed/variants';
import type { RequestContext as VoskContext } from '@services/vosk/context';
import { findMember } from '@services/vosk/members';
import { getOrders, orderNode as loyaltyOrderNode, type Order } from '@services/vosk/nodes/order';
import { createConnection, emptyConnection } from '../connection';
import type { RequestContext } from '../context';
import { noMetafields } from '../nodes/metafield';
import { variantNode } from '../nodes/product';
import { type Store, stores } from '../store';
import { mailingAddressNode } from './mailingAddress';

/** An order of the shop, with the data that the loyalty back-end needs to describe it. */
export type WebOrder = { order: Order; id: string; context: VoskContext; account: Account };

/** Returns the order's id. It contains a key, because anyone with the id may read the order. */
const getId = ({ shopifyId }: Order) =>
  `gid://shopify/Order/${shopifyId}?key=${getHash(`${shopifyId}/key`).toString(16)}`;

/** Returns a customer's orders from the web shop, the oldest first. The loyalty back-end has the same orders. */
export function listOrders(store: Store, session: Session, account: Account): WebOrder[] {
  const drawingStore = stores.find(({ kind, region }) => kind === 'drawing' && region === store.region);
  if (store.kind === 'drawing' || !drawingStore) return [];
  const member = findMember(session, account);
  const context: VoskContext = { session, shop: store, drawingStore, language: 'en', member };
  return getOrders(context)
    .filter(({ shopifyId }) => shopifyId)
    .toSorted((a, b) => b.ageInDays - a.ageInDays)
    .map((order) => ({ order, id: getId(order), context, account }));
}

export const findOrder = (store: Store, session: Session, id: string): WebOrder | undefined =>
  listAccounts(session)
    .flatMap((account) => listOrders(store, session, account))
    .find((order) => order.id === id);

type Money = { amount: string; currencyCode: string };

const subtract = (money: Money, other: Money): Money => ({
  ...money,
  amount: formatAmount(Math.max(0, Math.round((Number(money.amount) - Number(other.amount)) * 100))),
});

/** Products in orders older than this many days are no longer sold, and the orders contain no variant of them. */
const MAX_AGE_DAYS = 400;

/** The storefront's names for the loyalty back-end's delivery states. */
const FULFILLMENT_STATUS: Record<string, string> = { FULFILLED: 'FULFILLED', PARTIAL: 'PARTIALLY_FULFILLED' };

export function orderNode(
  context: RequestContext,
  { order, id, context: loyaltyContext, account }: WebOrder,
) {
  const loyaltyOrder = loyaltyOrderNode(loyaltyContext, order);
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
    const variant = getVariants(product, context.store.region).find((candidate) => candidate.sku === sku);
    if (!line) return [];
    return {
      title: line.title,
      quantity: line.quantity,
      currentQuantity: order.isVoided ? 0 : line.quantity - line.refundedQuantity,
      customAttributes: [],
      discountAllocations: [],
      discountedTotalPrice: line.netAmount,
      originalTotalPrice: line.netAmount,
      variant: variant && order.ageInDays < MAX_AGE_DAYS ? variantNode(context, product, variant) : null,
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
    statusUrl: `${context.storeUrl}/orders/${order.shopifyId}`,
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
