import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CommerceAddress } from '../addresses/CommerceAddress';

export type CommerceOrderItem = {
  title: string;
  quantity: number;
  /** The price of the whole line after discounts. */
  totalPrice?: CurrencyValue;
  /** The product fields are empty or missing once the variant has been deleted. */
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
  /** Payment and fulfillment statuses as the storefront names them. */
  paymentStatus?: string;
  status: string;
  taxTotal?: CurrencyValue;
  total?: CurrencyValue;
};
