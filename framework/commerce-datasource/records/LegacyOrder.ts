import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { LegacyAddress } from './LegacyAddress';
import type { LegacyCartItem, LegacyShipment } from './LegacyCart';
import type { LegacyPayment } from './LegacyPayment';

export type LegacyOrderItem = LegacyCartItem & { gift: boolean };

/** How a parcel is sent: `name` is the carrier, and `externalShippingMethod` the tracking number. */
export type TrackedShipping = { externalShippingMethod?: string; id: string; name: string };

/** An order. Its statuses are those of the storefront, such as "FULFILLED" and "PAID". */
export type LegacyOrder = {
  billingAddress?: LegacyAddress;
  confirmationStatus?: string;
  creationDate: Date;
  currency: string;
  customerName: string;
  /** The order number shown to the shopper. */
  orderId: string;
  orderTax?: CurrencyValue;
  /** The order's id in the storefront. */
  orderToken: string;
  orderTotal?: CurrencyValue;
  payments: LegacyPayment[];
  paymentStatus?: string;
  productItems: LegacyOrderItem[];
  status: string;
  shipments?: LegacyShipment<TrackedShipping>[];
};
