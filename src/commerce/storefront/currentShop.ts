import { getShopifyAPIConfig } from './config';
import { createCatalog } from './createCatalog';
import { createLegacyShop } from './legacyShop';
import { logRejection } from './logRejection';
import { bagMetafieldsIdentifiers } from './metafields';
import { getRequestContext } from './requestContext';
import { createShopDetails } from './shopDetails';
import { createStoreClient } from './storeClients';

/** Opens the region's shop, with the prices of the shopper's country. */
async function openShop() {
  const context = await getRequestContext();
  const store = await getShopifyAPIConfig();
  const client = createStoreClient(store);
  const readDetails = createShopDetails(client, context);
  return {
    ...createCatalog(store, context),
    client,
    readDetails,
    legacy: createLegacyShop(client, context, readDetails),
    /** The variables shared by all requests for the bag. */
    cartVariables: { ...context, metafieldsIdentifiers: bagMetafieldsIdentifiers },
  };
}

export type CurrentShop = Awaited<ReturnType<typeof openShop>>;

/** The current shop. It is replaced when the country or the currency changes, so read the variable for each request. */
export let currentShop = logRejection(openShop());

export async function replaceShop(): Promise<void> {
  currentShop = logRejection(openShop());
  await currentShop;
}
