import type {
  CartApiLineFragment,
  CartApiObjectFragment,
} from '@framework/commerce-datasource/operations/answers.generated';
import type { LegacyShippingMethod } from '@framework/commerce-datasource/records/LegacyCart';
import type { LegacyCustomer } from '@framework/commerce-datasource/records/LegacyCustomer';
import type { CommerceImage } from '@framework/commerce-integration/product/CommerceProduct';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CorlaAddress } from './CorlaAddress';
import type { BagProduct, Variant } from './CorlaProduct';

export type CorlaCartItem = {
  /** The line's id. */
  id: string;
  /** The line as the platform sent it; empty where the app did not keep it. */
  data: Partial<CartApiLineFragment>;
  description?: string;
  originalPrice?: CurrencyValue;
  product?: BagProduct;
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

/** Something about the bag that the shopper is to be told. */
export type CartNotice = {
  /**
   * The stock holds fewer than were asked for, or none any more; or the shop has withdrawn the product, whose line was
   * taken out. Or the whole bag is gone: it was paid for, or it has expired. When it is known to have expired, what was in
   * it is in another one.
   */
  reason: 'notEnoughStock' | 'soldOut' | 'withdrawn' | 'gone' | 'refilled';
  /** The line that it is about, or the former bag. It may be gone from the bag. */
  lineId: string;
  /** The former bag, whose checkout can tell what became of it. */
  bag?: CorlaCart;
  /** The product's title, where the app has seen the line before. */
  title?: string;
  /** The storefront's own words, where it has said any. */
  message?: string;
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
  /** What came up with this answer; the store keeps it until the shopper has been told. */
  notices?: CartNotice[];
  /** The cart as the platform sent it; its lines' attributes are looked at before the checkout. */
  data?: CartApiObjectFragment;
};
