import { AccountMixin } from './account/AccountMixin';
import { Base } from './base/Base';
import { ProductCatalogDataMixin } from './catalog/ProductCatalogDataMixin';
import { CheckoutApiMixin } from './checkout/CheckoutApiMixin';
import { ProductRecommendationMixin } from './recommendation/ProductRecommendationMixin';
import { ProductSearchDataMixin } from './search/ProductSearchDataMixin';

/** One store's catalogue, checkout and customer account. An outer mixin's method replaces an inner one's. */
export class ShopifyDataSource extends AccountMixin(
  CheckoutApiMixin(ProductCatalogDataMixin(ProductRecommendationMixin(ProductSearchDataMixin(Base)))),
) {}
