import type {
  CartApiLineFragment,
  CartApiObjectFragment,
} from '@framework/commerce-datasource/operations/answers.generated';
import type { LegacyShippingMethod } from '@framework/commerce-datasource/records/LegacyCart';
import type { LegacyCustomer } from '@framework/commerce-datasource/records/LegacyCustomer';
import type { CommerceImage } from '@framework/commerce-integration/product/CommerceProduct';
import type { CurrencyValue } from '@/core/utilities/money';
import type { CorlaAddress } from './CorlaAddress';
import type { CorlaProduct, Variant } from './CorlaProduct';

export type CorlaCartItem = {
  /** The line's id. */
  id: string;
  /** The line as the platform sent it; empty where the app did not keep it. */
  data: Partial<CartApiLineFragment>;
  description?: string;
  originalPrice?: CurrencyValue;
  product?: CorlaProduct;
  /** What was put into the bag: a variant. */
  productId: string;
  productImage?: CommerceImage;
  quantity: number;
  /** Lines have none of their own. */
  shipmentId?: undefined;
  slug: string;
  tags?: string[];
  totalPrice?: CurrencyValue;
  variant?: Variant;
};

export type CorlaPromo = {
  id: string;
  code: string;
  isValid: boolean;
  title?: string;
  value?: CurrencyValue;
};

export type CorlaPayment = {
  amount?: CurrencyValue;
  id?: string;
  paymentMethod: {
    id: string;
    details: {
      cardType?: string;
      creditCardToken?: string;
      /** 0 where the card tells none. */
      expirationMonth: number;
      expirationYear: number;
      holder?: string;
      isExpired?: boolean;
      issueNumber?: string;
      maskedNumber?: string;
      numberLastDigits?: string;
      validFromMonth?: number;
      validFromYear?: number;
      variant: 'card';
    };
  };
};

/** Only a cart in the checkout knows these. */
export type CheckoutFields = {
  email?: string;
  shippingAddress?: unknown;
  shippingLine?: unknown;
  subTotalPrice?: unknown;
  totalPrice?: unknown;
  totalTax?: unknown;
};

/** The shopper's bag. */
export type CorlaCart = CheckoutFields & {
  /** Missing until something has been put into it. */
  id?: string;
  items: CorlaCartItem[];
  itemCount?: number;
  subtotal?: CurrencyValue;
  total?: CurrencyValue;
  taxTotal?: CurrencyValue;
  shippingTotal?: CurrencyValue;
  webviewCheckoutUrl?: string;
  customer?: LegacyCustomer;
  promos?: CorlaPromo[];
  shipments?: { id: string; address: CorlaAddress; shippingMethod: LegacyShippingMethod }[];
  payments?: CorlaPayment[];
  billingAddress?: CorlaAddress;
  /** The cart as the platform sent it; its lines' attributes are looked at before the checkout. */
  data?: CartApiObjectFragment;
};
