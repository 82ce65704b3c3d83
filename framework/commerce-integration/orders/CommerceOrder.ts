import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CommerceAddress } from '../addresses/CommerceAddress';

export type CommerceOrderItem = {
  title: string;
  quantity: number;
  /** What the whole line cost, discounts taken off. */
  totalPrice?: CurrencyValue;
  /** The product's fields are empty or absent once its variant is deleted. */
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
  /** Payment and fulfilment states are the storefront's own words. */
  paymentStatus?: string;
  status: string;
  taxTotal?: CurrencyValue;
  total?: CurrencyValue;
};
