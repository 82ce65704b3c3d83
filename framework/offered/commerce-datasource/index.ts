import { ShopifyDataSource } from '@framework/commerce-datasource/ShopifyDataSource';
import { AccountMixin } from './account/AccountMixin';
import { CheckoutApiMixin } from './checkout/CheckoutApiMixin';
import { ProductRecommendationMixin } from './ProductRecommendationMixin';

export { CartApiMixin, type CartDataSource } from './cart/CartApiMixin';
export * as denormalizers from './denormalizers';
export * as normalizers from './normalizers';

/** One store's catalog, checkout and customer account. */
export class FullShopifyDataSource extends AccountMixin(
  CheckoutApiMixin(ProductRecommendationMixin(ShopifyDataSource)),
) {}
