import type { Product } from '@services/seed/catalogue';
import { hashOf } from '@services/seed/chance';
import { titleOf } from '@services/seed/descriptions';
import { addressOf, productPictures } from '@services/seed/pictures';
import { isForSale, variantsOf } from '@services/seed/variants';
import type { OrderRow } from '../data/members.data';
import { dayAt } from '../days';
import { findItem } from '../members';
import { money, type Scope } from '../scope';
import { productNode } from './product';
import { findStore, storeNode } from './store';

type Line = { product: Product; price: number; quantity: number; size: string; sku: string };

export type Order = OrderRow & {
  id: string;
  number: string;
  shopifyId: string | null;
  lines: Line[];
  total: number;
};

const SHIPPING = 8;
const TAX = 0.08;

/** Whoever buys a thing takes the first size that is there. */
function readLine({ shop }: Scope, [collection, place, quantity = 1]: OrderRow['items'][number]): Line[] {
  const product = findItem([collection, place]);
  const variants = product ? variantsOf(product, shop.region) : [];
  const variant = variants.find((candidate) => product && isForSale(product, candidate)) ?? variants[0];
  if (!product || !variant) return [];
  return [{ product, price: variant.price, quantity, size: variant.size, sku: variant.sku }];
}

export const ordersOf = (scope: Scope): Order[] =>
  scope.member.orders.map((row) => {
    const lines = row.items.flatMap((item) => readLine(scope, item));
    const number = 100_000 + (hashOf(`${scope.member.id}/${row.ago}`) % 900_000);
    return {
      ...row,
      id: `8${number}`,
      number: `CR${number}`,
      shopifyId: row.store ? null : `59${number}00`,
      lines,
      total: lines.reduce((sum, { price, quantity }) => sum + price * quantity, 0),
    };
  });

export const pointsOf = ({ total, isVoided }: Order) => (isVoided ? 0 : total);

const lineNode = (scope: Scope, { product, price, quantity, size }: Line, isReturned: boolean) => ({
  handle: product.handle,
  imageUrl: productPictures(product).slice(0, 1).map(addressOf)[0],
  netAmount: money(scope, price * quantity),
  quantity,
  refundedQuantity: isReturned ? quantity : 0,
  size,
  title: titleOf(product, 'en'),
  unitAmount: money(scope, price),
  unitLoyaltyPoints: price,
  vendor: product.brand.name,
});

const trackingOf = ({ number, shipping }: Order) =>
  shipping && shipping !== 'CONFIRMED' ? `https://tracking.corla.test/${number}` : null;

const returnNode = (scope: Scope, order: Order, { price, product, sku }: Line) => ({
  closed: true,
  dropOffDeadlineAt: dayAt(-order.ago + 30),
  initiatedAt: dayAt(-order.ago + 9),
  refundMethod: 'ORIGINAL_PAYMENT',
  returnLineItems: [
    {
      price: money(scope, price),
      product: productNode(scope.shop, product),
      returnCause: order.returned,
      sku,
    },
  ],
  returnStatusUrl: `https://returns.corla.test/${order.number}`,
  rmaNumber: `RMA-${order.number.slice(2)}`,
  trackingInfo: {
    carrier: 'Parcel Post',
    number: `PP${order.number.slice(2)}US`,
    status: 'DELIVERED',
    url: `https://tracking.corla.test/${order.number}-return`,
  },
});

export function orderNode(scope: Scope, order: Order) {
  const { isVoided, lines, returned, shipping, total } = order;
  const [first] = lines;
  const store = findStore(order.store ?? '');
  const shippingCost = store || total > 100 ? 0 : SHIPPING;
  const tax = Math.round(total * TAX);
  const refunded = returned && first ? first.price * first.quantity : 0;
  const paid = refunded ? 'PARTIALLY_REFUNDED' : 'PAID';
  const isSent = Boolean(store) || trackingOf(order) !== null;
  return {
    __typename: 'Order',
    id: order.id,
    financialStatus: isVoided ? 'VOIDED' : paid,
    fulfillmentStatus: isSent && !isVoided ? 'FULFILLED' : null,
    kind: store ? 'SQUAREUP' : 'SHOPIFY',
    lineItems: lines.map((line) => lineNode(scope, line, refunded > 0 && line === first)),
    orderNumber: order.number,
    orderedAt: dayAt(-order.ago, 14),
    receiptUrl: store ? `https://receipts.corla.test/${order.number}` : null,
    returns: refunded && first ? [returnNode(scope, order, first)] : [],
    shippingAmount: money(scope, shippingCost),
    shippingStatus: isVoided ? 'VOIDED' : shipping,
    shopifyId: order.shopifyId,
    store: store ? storeNode(store) : null,
    taxAmount: money(scope, tax),
    totalAmount: money(scope, total + tax + shippingCost),
    totalCurrentAmount: money(scope, isVoided ? 0 : total + tax + shippingCost - refunded),
    totalLoyaltyPoints: pointsOf(order),
    trackingUrl: trackingOf(order),
  };
}
