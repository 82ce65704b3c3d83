import type {
  CartApiLineFragment,
  CartApiObjectFragment,
} from '@framework/commerce-datasource/operations/responses.generated';
import type { LegacyShippingMethod } from '@framework/commerce-datasource/records/LegacyCart';
import type { LegacyCustomer } from '@framework/commerce-datasource/records/LegacyCustomer';
import type { CommerceImage } from '@framework/commerce-integration/product/CommerceProduct';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CorlaAddress } from './CorlaAddress';
import type { BagProduct, Variant } from './CorlaProduct';

export type CorlaCartItem = {
  id: string;
  /** The line as the platform sent it; empty if the app did not store it. */
  data: Partial<CartApiLineFragment>;
  description?: string;
  originalPrice?: CurrencyValue;
  product?: BagProduct;
  /** The id of the variant that was added. */
  productId: string;
  productImage?: CommerceImage;
  quantity: number;
  /** Always undefined: lines have no shipments. */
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
      /** 0 if the card has no date. */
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

/** Fields that only a cart in the checkout has. */
export type CheckoutFields = {
  email?: string;
  shippingAddress?: unknown;
  shippingLine?: unknown;
  subTotalPrice?: unknown;
  totalPrice?: unknown;
  totalTax?: unknown;
};

/** A notice about the bag for the shopper. */
export type CartNotice = {
  /**
   * `notEnoughStock`, `soldOut`: there are fewer than requested, or none. `withdrawn`: the shop no longer has the
   * product, whose line was removed. `gone`: the whole bag was paid for or has expired. `movedToNewBag`: the bag has
   * expired, and its contents are in a new one. `leftOut`: the shop does not allow the product in the new one.
   */
  reason: 'notEnoughStock' | 'soldOut' | 'withdrawn' | 'gone' | 'movedToNewBag' | 'leftOut';
  /** The id of the line, or of the previous bag. The line may no longer be in the bag. */
  lineId: string;
  /** The previous bag, whose checkout shows whether it was paid for. */
  bag?: CorlaCart;
  /** The product's title, if the app has loaded the line before. */
  title?: string;
  /** The storefront's own message, if there is one. */
  message?: string;
};

/** The shopper's bag. */
export type CorlaCart = CheckoutFields & {
  /** Undefined until something has been added. */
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
  /** The cart as the platform sent it. */
  data?: CartApiObjectFragment;
};
