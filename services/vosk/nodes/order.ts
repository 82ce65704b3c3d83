import { getTitle } from '@services/seed/descriptions';
import { getHash } from '@services/seed/hash';
import { getImage } from '@services/seed/images';
import { type Amount, convertPrice } from '@services/seed/prices';
import { getVariants, isForSale } from '@services/seed/variants';
import { localMoney, money, type RequestContext } from '../context';
import type { BoughtLine, OrderRow } from '../data/members.data';
import { dateFromToday } from '../days';
import { findReferencedProduct } from '../members';
import { orderPageUrl } from '../orderPages';
import { productNode } from './product';
import { findStore, storeNode } from './store';

export type Order = OrderRow & {
  id: string;
  number: string;
  shopifyId: string | null;
  lines: BoughtLine[];
  total: number;
};

const SHIPPING = 8;
const TAX = 0.08;

/** Creates a line of a past order. The product has the member's size, or else its first one. */
function readLine(
  { member, shop }: RequestContext,
  [collection, index, quantity = 1]: OrderRow['items'][number],
): BoughtLine[] {
  const product = findReferencedProduct([collection, index]);
  const sizes = member.customer.tags;
  const variants = product ? getVariants(product, shop.region) : [];
  const available = variants.filter((candidate) => product && isForSale(product, candidate));
  const variant =
    available.find(({ size }) => sizes.some((tag) => tag.endsWith(`size:${size}`))) ??
    available[0] ??
    variants[0];
  if (!product || !variant) return [];
  return [{ product, price: variant.price, quantity, size: variant.size, sku: variant.sku }];
}

export const getOrders = (context: RequestContext): Order[] =>
  context.member.orders.map((row) => {
    const lines = [...(row.bought ?? []), ...row.items.flatMap((item) => readLine(context, item))];
    const number = 100_000 + (getHash(`${context.member.id}/${row.cart ?? row.ageInDays}`) % 900_000);
    return {
      ...row,
      id: `8${number}`,
      number: `CR${number}`,
      shopifyId: row.store ? null : `59${number}00`,
      lines,
      total: lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0),
    };
  });

export const getPoints = ({ total, isVoided }: Order) => (isVoided ? 0 : total);

/** Returns the price of a line in the shop's currency. Each price is converted separately, so that the sum is exact. */
const getCost = ({ shop }: RequestContext, { price, quantity }: BoughtLine): Amount =>
  convertPrice(shop.currency, price) * quantity;

const lineNode = (context: RequestContext, line: BoughtLine, refundedQuantity: number) => ({
  handle: line.product.handle,
  imageUrl: getImage(line.product),
  netAmount: localMoney(context, getCost(context, line)),
  quantity: line.quantity,
  refundedQuantity,
  size: line.size,
  title: getTitle(line.product, context.language),
  unitAmount: money(context, line.price),
  unitLoyaltyPoints: line.price,
  vendor: line.product.brand.name,
});

const isSent = (shipping: Order['shipping']) => shipping !== undefined && shipping !== 'CONFIRMED';

const getTrackingUrl = (context: RequestContext, { number, shipping }: Order) =>
  isSent(shipping) ? orderPageUrl(context, 'parcels', number) : null;

function returnNode(context: RequestContext, order: Order, { price, product, sku }: BoughtLine) {
  const { ageInDays, isExchanged, isReturning, number, returned } = order;
  const refundMethod = isReturning ? 'GIFT_CARD' : 'ORIGINAL_PAYMENT';
  return {
    closed: !isReturning,
    dropOffDeadlineAt: dateFromToday(-ageInDays + 30),
    initiatedAt: dateFromToday(-ageInDays + 9),
    refundMethod: isExchanged ? 'NONE' : refundMethod,
    returnLineItems: [
      {
        price: money(context, price),
        product: productNode(context, context.shop, product),
        returnCause: returned,
        sku,
      },
    ],
    returnStatusUrl: orderPageUrl(context, 'returns', number),
    rmaNumber: `RMA-${number.slice(2)}`,
    trackingInfo: {
      carrier: 'Parcel Post',
      number: `PP${number.slice(2)}US`,
      status: isReturning ? 'In transit' : 'Delivered',
      url: orderPageUrl(context, 'parcels', `${number}-return`),
    },
  };
}

function getPayment({ isUnpaid, isVoided }: Order, cost: Amount, refunded: Amount): string {
  if (isVoided) return 'VOIDED';
  if (isUnpaid) return 'PENDING';
  if (!refunded) return 'PAID';
  return refunded === cost ? 'REFUNDED' : 'PARTIALLY_REFUNDED';
}

function fulfillmentOf({ isPartlySent, isVoided, shipping, store }: Order): string | null {
  if (isVoided || !(store || isSent(shipping))) return null;
  return isPartlySent ? 'PARTIAL' : 'FULFILLED';
}

export function orderNode(context: RequestContext, order: Order) {
  const { hasAddedLine, isByGiftCard, isExchanged, isReturning, isVoided, lines, returned, shipping, total } =
    order;
  const [first] = lines;
  const last = lines.at(-1);
  const store = findStore(order.store ?? '');
  const cost = lines.reduce((sum, line) => sum + getCost(context, line), 0);
  const shippingCost = store || total > 100 ? 0 : convertPrice(context.shop.currency, SHIPPING);
  const tax = Math.round((cost / 100) * TAX) * 100;
  const paid = cost + tax + shippingCost;
  const returnedLine = returned ? first : undefined;
  const refunded = returnedLine && !isReturning && !isExchanged ? getCost(context, returnedLine) : 0;
  const addedCost = hasAddedLine && last ? getCost(context, last) : 0;
  return {
    id: order.id,
    financialStatus: getPayment(order, cost, refunded),
    fulfillmentStatus: fulfillmentOf(order),
    kind: store ? 'SQUAREUP' : 'SHOPIFY',
    lineItems: lines.map((line) =>
      lineNode(context, line, refunded && line === returnedLine ? line.quantity : 0),
    ),
    orderNumber: order.number,
    orderedAt: dateFromToday(-order.ageInDays, 14),
    receiptUrl: orderPageUrl(
      { ...context, shop: order.isWon ? context.drawingStore : context.shop },
      store ? 'receipts' : 'orders',
      order.number,
    ),
    returns: returnedLine ? [returnNode(context, order, returnedLine)] : [],
    shippingAmount: localMoney(context, shippingCost),
    shippingStatus: isVoided ? 'VOIDED' : shipping,
    shopifyId: order.shopifyId,
    store: store ? storeNode(store) : null,
    taxAmount: localMoney(context, tax),
    totalAmount: localMoney(context, isByGiftCard ? 0 : paid - addedCost),
    totalCurrentAmount: localMoney(context, isVoided || isByGiftCard ? 0 : paid - refunded),
    totalLoyaltyPoints: getPoints(order),
    trackingUrl: getTrackingUrl(context, order),
  };
}
