import { AccountMixin } from './account/AccountMixin';
import { Base } from './base/Base';
import { ProductCatalogDataMixin } from './catalog/ProductCatalogDataMixin';
import { CheckoutApiMixin } from './checkout/CheckoutApiMixin';
import { ProductRecommendationMixin } from './recommendation/ProductRecommendationMixin';
import { ProductSearchDataMixin } from './search/ProductSearchDataMixin';

/** One store of the commerce platform. A method of an outer layer stands in for an inner one of the same name. */
export class ShopifyDataSource extends AccountMixin(
  CheckoutApiMixin(ProductCatalogDataMixin(ProductRecommendationMixin(ProductSearchDataMixin(Base)))),
) {}
