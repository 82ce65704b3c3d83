import type { LegacyProduct } from '@framework/shop-records/legacyRecords';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { LegacyAddress } from './LegacyAddress';
import type { LegacyCustomer } from './LegacyCustomer';
import type { LegacyCartItem, LegacyShipment } from './LegacyOrder';
import type { LegacyPaymentCard } from './LegacyPayment';

export type LegacyPromo = {
  id: string;
  code: string;
  valid: boolean;
  title?: string;
  value?: CurrencyValue;
};

export type LegacyCartPayment = {
  amount?: CurrencyValue;
  id?: string;
  paymentMethodId?: string;
  paymentCard?: LegacyPaymentCard;
};

/** A cart. Until something is added to it, only the empty list of items is set. */
export type LegacyCart = {
  id?: string;
  items: LegacyCartItem[];
  /** The product of each line, in the same order. */
  productDetails?: LegacyProduct[];
  subtotal?: CurrencyValue;
  total?: CurrencyValue;
  tax?: CurrencyValue;
  shipping?: CurrencyValue;
  itemCount?: number;
  promos?: LegacyPromo[];
  shipments?: LegacyShipment[];
  payments?: LegacyCartPayment[];
  billingAddress?: LegacyAddress;
  customerInfo?: LegacyCustomer;
  webviewCheckoutUrl?: string;
};
