import { CartApiMixin, CartIdMixin } from '@framework/offered/commerce-datasource';
import { CommerceDataSource } from '@/commerce/storefront/CommerceDataSource';
import { commerceDataSourcePromise } from '@/commerce/storefront/dataSources';
import { CustomCartApiMixin } from './CustomCartApiMixin';

const BagDataSource = CustomCartApiMixin(CartApiMixin(CartIdMixin(CommerceDataSource)));

/** Creates a data source of the shop that can also change the bag, and its discount codes. */
export const openBagSource = async () => new BagDataSource((await commerceDataSourcePromise).config);
