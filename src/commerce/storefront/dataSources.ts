import { CommerceDataSource } from './CommerceDataSource';
import { getShopifyAPIConfig } from './config';
import { createCatalog } from './createCatalog';
import { logRejection } from './logRejection';
import { getRequestContext } from './requestContext';
import { createStoreClient } from './storeClients';

async function generateShopifyDataSourcePromise() {
  const context = await getRequestContext();
  return createCatalog(await getShopifyAPIConfig(), context);
}

async function generateCommerceDataSourcePromise() {
  const context = await getRequestContext();
  return new CommerceDataSource(createStoreClient(await getShopifyAPIConfig()), context);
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
