import { AccessScopeMap } from '@framework/storefront-api/accessScopes';
import { CommerceDataSource } from './CommerceDataSource';
import { getShopifyAPIConfig } from './config';
import { createCatalog } from './createCatalog';
import { createStorefrontClient } from './createStorefrontClient';
import { logRejection } from './logRejection';
import { metafieldsIdentifiers } from './metafields';
import { getRequestContext } from './requestContext';

async function generateShopifyDataSourcePromise() {
  const context = await getRequestContext();
  return createCatalog({ ...(await getShopifyAPIConfig()), ...context });
}

async function generateCommerceDataSourcePromise() {
  const context = await getRequestContext();
  const store = await getShopifyAPIConfig();
  return new CommerceDataSource({
    ...store,
    ...context,
    networkClient: createStorefrontClient(store),
    extraAccessScopes: [AccessScopeMap.ProductTags, AccessScopeMap.CustomerTags],
    productIndexExpansion: ['tags', 'variants'],
    orderListExpansion: ['products'],
    metafieldsIdentifiers,
  });
}

/**
 * The data sources of the shop. They are replaced when the country or the currency changes, so read the variables again
 * for each request.
 */
export let commerceDataSourcePromise = logRejection(generateCommerceDataSourcePromise());
export let shopifyDataSourcePromise = logRejection(generateShopifyDataSourcePromise());

export async function updateCommerceDataSource(): Promise<void> {
  commerceDataSourcePromise = logRejection(generateCommerceDataSourcePromise());
  await commerceDataSourcePromise;
}

export async function updateShopifyDataSource(): Promise<void> {
  shopifyDataSourcePromise = logRejection(generateShopifyDataSourcePromise());
  await shopifyDataSourcePromise;
}
