import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CommerceAddress } from '../addresses/CommerceAddress';

export type CommerceOrderItem = {
  title: string;
  quantity: number;
  /** The price of the whole line, after discounts. */
  totalPrice?: CurrencyValue;
  /** The fields of the product are empty or missing once its variant is deleted. */
  productId: string;
  slug: string;
  description?: string;
  variantId?: string;
};

export type CommerceOrder = {
  id: string;
  orderToken: string;
  createdAt?: Date;
  customerName: string;
  billingAddress?: CommerceAddress;
  shippingAddress?: CommerceAddress;
  items: CommerceOrderItem[];
  payments: Record<string, never>[];
  /** The storefront's own words for the states of payment and delivery. */
  paymentStatus?: string;
  status: string;
  taxTotal?: CurrencyValue;
  total?: CurrencyValue;
};
