import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { LegacyAddress } from './LegacyAddress';
import type { LegacyCustomer } from './LegacyCustomer';
import type { LegacyPaymentCard } from './LegacyPayment';
import type {
  LegacyImage,
  LegacyInventory,
  LegacyOption,
  LegacyProduct,
  LegacyVariant,
} from './LegacyProduct';

export type LegacyCartItem = {
  itemId: string;
  /** The id of the variant, or in a checkout that of the product. */
  productId: string;
  quantity: number;
  handle: string;
  title: string;
  brand?: string;
  description?: string;
  images: LegacyImage[];
  price?: CurrencyValue;
  originalPrice?: CurrencyValue;
  available?: boolean;
  options?: LegacyOption[];
  /** Only the variant of this line. */
  variants?: LegacyVariant[];
  inventory?: LegacyInventory;
  totalPrice?: CurrencyValue;
};

export type LegacyPromo = {
  id: string;
  code: string;
  valid: boolean;
  title?: string;
  value?: CurrencyValue;
};

export type LegacyShippingMethod = { id: string; name: string; price?: CurrencyValue };

export type LegacyShipment<Method = LegacyShippingMethod> = {
  address: LegacyAddress;
  id: string;
  shippingMethod: Method;
  gift: boolean;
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
