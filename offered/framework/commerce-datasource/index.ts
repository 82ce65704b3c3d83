import { AccountMixin } from './account/AccountMixin';
import { CartIdMixin } from './CartIdMixin';
import { CatalogMixin } from './CatalogMixin';
import { CheckoutApiMixin } from './checkout/CheckoutApiMixin';
import type { FullConfig } from './FullConfig';
import { ProductRecommendationMixin } from './ProductRecommendationMixin';
import { ShopifyDataSource } from './ShopifyDataSource';

export { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
export { AccessScopeMap } from '@offered/framework/storefront-api/accessScopes';
export { CartIdMixin } from './CartIdMixin';
export { CartApiMixin, type CartDataSource } from './cart/CartApiMixin';
export * as denormalizers from './denormalizers';
export type { Constructor } from './mixin';
export * as normalizers from './normalizers';
export * as ShopifyTypes from './operations/operations';
export { runMiddleware } from './runMiddleware';
export { ProductCollectionSorts } from './tables/ProductCollectionSorts';

/** One store's catalog, checkout and customer account. */
export class FullShopifyDataSource extends AccountMixin(
  CheckoutApiMixin(ProductRecommendationMixin(CartIdMixin(CatalogMixin(ShopifyDataSource)))),
) {
  constructor(config: FullConfig) {
    super(config);
  }
}
