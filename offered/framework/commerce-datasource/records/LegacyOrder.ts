import type { CommerceImage } from '@framework/shop-records/CommerceProduct';
import type { LegacyInventory, LegacyOption, LegacyVariant } from '@framework/shop-records/legacyRecords';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { LegacyAddress } from './LegacyAddress';
import type { LegacyPayment } from './LegacyPayment';

export type LegacyCartItem = {
  itemId: string;
  /** The id of the variant, or in a checkout that of the product. */
  productId: string;
  quantity: number;
  handle: string;
  title: string;
  brand?: string;
  description?: string;
  images: CommerceImage[];
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  available?: boolean;
  options?: LegacyOption[];
  /** Only the variant of this line. */
  variants?: LegacyVariant[];
  inventory?: LegacyInventory;
  totalPrice?: CurrencyValue;
};

export type LegacyShippingMethod = { id: string; name: string; price?: CurrencyValue };

export type LegacyShipment<Method = LegacyShippingMethod> = {
  address: LegacyAddress;
  id: string;
  shippingMethod: Method;
  gift: boolean;
};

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
