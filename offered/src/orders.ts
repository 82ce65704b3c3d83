import { createEnum, type ValueOf } from '@/core/enums/createEnum';

export const FINANCIAL_STATUS = createEnum(
  'PENDING',
  'AUTHORIZED',
  'PARTIALLY_PAID',
  'PAID',
  'PARTIALLY_REFUNDED',
  'REFUNDED',
  'VOIDED',
);
export type FINANCIAL_STATUS = ValueOf<typeof FINANCIAL_STATUS>;

export const FULFILLMENT_STATUS = createEnum('FULFILLED', 'PARTIAL', 'RESTOCKED');
export type FULFILLMENT_STATUS = ValueOf<typeof FULFILLMENT_STATUS>;

export const SHIPPING_STATUS = createEnum(
  'CARRIER_PICKED_UP',
  'IN_TRANSIT',
  'RETURNED',
  'SHIPMENT_CREATED',
  'DELIVERY_ANTICIPATION',
  'CONFIRMED',
  'READY_FOR_PICKUP',
  'OUT_FOR_DELIVERY',
  'DELIVERED',
  'ATTEMPTED_DELIVERY',
  'NOT_DELIVERED',
  'SHIPMENT_STALLED',
  'LABEL_VOIDED',
  'VOIDED',
);
export type SHIPPING_STATUS = ValueOf<typeof SHIPPING_STATUS>;

/** The system that an order came from. */
export const ORDER_KIND = createEnum('SQUAREUP', 'ZERARIRI', 'SHOPIFY', 'POS');
export type ORDER_KIND = ValueOf<typeof ORDER_KIND>;

export const REFUND_METHOD = createEnum('ORIGINAL_PAYMENT', 'GIFT_CARD', 'NONE');
export type REFUND_METHOD = ValueOf<typeof REFUND_METHOD>;
