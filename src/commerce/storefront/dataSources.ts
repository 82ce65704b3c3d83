import { getShopifyAPIConfig } from './config';
import { corlaShopifyContainer } from './corlaShopifyContainer';
import { type CommerceDataSource, createCommerceDataSource } from './createCommerceDataSource';
import { metafieldsIdentifiers } from './metafields';
import { getRequestContext } from './requestContext';
import { withScopes } from './storeSettings';
import { watchFailure } from './watchFailure';

export async function generateShopifyDataSourcePromise() {
  const { country, language } = await getRequestContext();
  return corlaShopifyContainer(country, language).create(await getShopifyAPIConfig());
}

export async function generateCommerceDataSourcePromise(): Promise<CommerceDataSource> {
  const context = await getRequestContext();
  return createCommerceDataSource(
    {
      ...withScopes(await getShopifyAPIConfig()),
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
export let commerceDataSourcePromise = watchFailure(generateCommerceDataSourcePromise());
export let shopifyDataSourcePromise = watchFailure(generateShopifyDataSourcePromise());

export async function updateCommerceDataSource(): Promise<void> {
  commerceDataSourcePromise = watchFailure(generateCommerceDataSourcePromise());
  await commerceDataSourcePromise;
}

export async function updateShopifyDataSource(): Promise<void> {
  shopifyDataSourcePromise = watchFailure(generateShopifyDataSourcePromise());
  await shopifyDataSourcePromise;
}
