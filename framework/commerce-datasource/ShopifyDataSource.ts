import { OrdersMixin } from './account/OrdersMixin';
import { Base } from './base/Base';
import { ProductCatalogDataMixin } from './catalog/ProductCatalogDataMixin';
import { ProductSearchDataMixin } from './search/ProductSearchDataMixin';

/** One store's catalog, and the customer's orders. Methods of outer mixins override those of inner ones. */
export class ShopifyDataSource extends OrdersMixin(ProductCatalogDataMixin(ProductSearchDataMixin(Base))) {}
