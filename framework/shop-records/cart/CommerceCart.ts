import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CommerceVariant, FullCommerceProduct } from '../product/CommerceProduct';

export type CommerceCartItem = {
  id: string;
  productId: string;
  slug: string;
  description: string;
  product: FullCommerceProduct;
  variant: CommerceVariant;
  quantity: number;
  totalPrice: CurrencyValue;
};

export type CommerceCart = {
  id: string;
  itemCount: number;
  items: CommerceCartItem[];
  subtotal: CurrencyValue;
  taxTotal?: CurrencyValue;
  total: CurrencyValue;
  webviewCheckoutUrl: string;
};
