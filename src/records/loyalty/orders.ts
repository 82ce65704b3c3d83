import { moneyFragment, storeFragment } from './commonFragments';
import { createDocument } from './createDocument';
import { productFragment } from './products';

export const lineItemFragment = createDocument(
  `fragment LineItem on LineItem {
  imageUrl
  netAmount { ...Money }
  unitAmount { ...Money }
  unitLoyaltyPoints
  quantity
  refundedQuantity
  size
  title
  vendor
  handle
}`,
  moneyFragment,
);

export const returnLineItemFragment = createDocument(
  `fragment ReturnLineItem on ReturnLineItem {
  price { ...Money }
  product { ...VoskProduct }
  returnCause
  sku
}`,
  moneyFragment,
  productFragment,
);

export const trackingInfoFragment = `fragment TrackingInfo on TrackingInfo {
  carrier
  number
  status
  url
}`;

export const returnFragment = createDocument(
  `fragment Return on Return {
  closed
  dropOffDeadlineAt
  initiatedAt
  refundMethod
  returnLineItems { ...ReturnLineItem }
  returnStatusUrl
  rmaNumber
  trackingInfo { ...TrackingInfo }
}`,
  returnLineItemFragment,
  trackingInfoFragment,
);

export const orderFragment = createDocument(
  `fragment VoskOrder on Order {
  id
  financialStatus
  fulfillmentStatus
  kind
  lineItems { ...LineItem }
  orderNumber
  orderedAt
  receiptUrl
  returns { ...Return }
  shippingAmount { ...Money }
  shippingStatus
  shopifyId
  store { ...Store }
  taxAmount { ...Money }
  totalAmount { ...Money }
  totalCurrentAmount { ...Money }
  totalLoyaltyPoints
  trackingUrl
}`,
  lineItemFragment,
  moneyFragment,
  returnFragment,
  storeFragment,
);

export const orderReducedFragment = createDocument(
  `fragment VoskOrderReduced on Order {
  id
  orderNumber
  orderedAt
  kind
  lineItems { ...LineItem }
  receiptUrl
  shopifyId
  store { address { lineOne } }
  totalAmount { ...Money }
  trackingUrl
}`,
  lineItemFragment,
  moneyFragment,
);
