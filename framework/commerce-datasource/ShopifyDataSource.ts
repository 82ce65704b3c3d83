import { AccountMixin } from './account/AccountMixin';
import { Base } from './base/Base';
import { ProductCatalogDataMixin } from './catalog/ProductCatalogDataMixin';
import { CheckoutApiMixin } from './checkout/CheckoutApiMixin';
import { ProductRecommendationMixin } from './recommendation/ProductRecommendationMixin';
import { ProductSearchDataMixin } from './search/ProductSearchDataMixin';

/** One store's catalog, checkout and customer account. Methods of outer mixins override those of inner ones. */
export class ShopifyDataSource extends AccountMixin(
  CheckoutApiMixin(ProductCatalogDataMixin(ProductRecommendationMixin(ProductSearchDataMixin(Base)))),
) {}
