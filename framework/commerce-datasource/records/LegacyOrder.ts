import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { LegacyAddress } from './LegacyAddress';
import type { LegacyCartItem, LegacyShipment } from './LegacyCart';
import type { LegacyPayment } from './LegacyPayment';

export type LegacyOrderItem = LegacyCartItem & { gift: boolean };

export type TrackedShipping = { externalShippingMethod?: string; id: string; name: string };

/** States are the storefront's own texts: "FULFILLED", "PAID". */
export type LegacyOrder = {
  billingAddress?: LegacyAddress;
  confirmationStatus?: string;
  creationDate: Date;
  currency: string;
  customerName: string;
  /** The number that the shopper knows. */
  orderId: string;
  orderTax?: CurrencyValue;
  /** The storefront's id. */
  orderToken: string;
  orderTotal?: CurrencyValue;
  payments: LegacyPayment[];
  paymentStatus?: string;
  productItems: LegacyOrderItem[];
  status: string;
  shipments?: LegacyShipment<TrackedShipping>[];
};
