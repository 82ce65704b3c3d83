import { getShopifyAPIConfig } from './config';
import { createCatalog } from './createCatalog';
import { type CommerceDataSource, createCommerceDataSource } from './createCommerceDataSource';
import { logRejection } from './logRejection';
import { metafieldsIdentifiers } from './metafields';
import { getRequestContext } from './requestContext';
import { withClientAndScopes } from './storeSettings';

export async function generateShopifyDataSourcePromise() {
  const context = await getRequestContext();
  return createCatalog({ ...(await getShopifyAPIConfig()), ...context });
}

export async function generateCommerceDataSourcePromise(): Promise<CommerceDataSource> {
  const context = await getRequestContext();
  return createCommerceDataSource(
    {
      ...withClientAndScopes(await getShopifyAPIConfig()),
      ...context,
      productIndexExpansion: ['tags', 'variants'],
      orderListExpansion: ['products'],
      metafieldsIdentifiers,
    },
    async (input) => (await shopifyDataSourcePromise).fetchAllProducts(input),
  );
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
