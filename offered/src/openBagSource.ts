import { CartApiMixin, CartIdMixin } from '@offered/framework/commerce-datasource';
import { ShopifyDataSource } from '@offered/framework/commerce-datasource/ShopifyDataSource';
import { AccessScopeMap } from '@offered/framework/storefront-api/accessScopes';
import { getValidCustomerAccountAccessToken } from '@/commerce/customer-account/session';
import { getShopifyAPIConfig } from '@/commerce/storefront/config';
import { metafieldsIdentifiers } from '@/commerce/storefront/metafields';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { createStorefrontClient } from '@/commerce/storefront/storeClients';
import { CustomCartApiMixin } from './CustomCartApiMixin';

class CustomerDataSource extends ShopifyDataSource {
  override getCustomerToken(): Promise<string | undefined> {
    return getValidCustomerAccountAccessToken();
  }
}

const BagDataSource = CustomCartApiMixin(CartApiMixin(CartIdMixin(CustomerDataSource)));

/** Creates a data source of the shop that can also load orders, and change the bag and its discount codes. */
export async function openBagSource() {
  const store = await getShopifyAPIConfig();
  return new BagDataSource({
    ...store,
    ...(await getRequestContext()),
    networkClient: createStorefrontClient(store),
    extraAccessScopes: [AccessScopeMap.ProductTags, AccessScopeMap.CustomerTags],
    productIndexExpansion: ['tags', 'variants'],
    orderListExpansion: ['products'],
    metafieldsIdentifiers,
  });
}
