import { CartApiMixin, CartIdMixin } from '@framework/offered/commerce-datasource';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { ProductsShopifyDataSource } from '@/commerce/storefront/ProductsShopifyDataSource';
import { CustomCartApiMixin } from './CustomCartApiMixin';

const BagDataSource = CustomCartApiMixin(CartApiMixin(CartIdMixin(ProductsShopifyDataSource)));

/** Creates a data source of the shop that can also change the bag, and its discount codes. */
export const openBagSource = async () => new BagDataSource((await commerceDataSourcePromise).config);
