import { ONE_HOUR_IN_MS } from '@/core/constants';
import { defineQuery } from '@/state/query/defineQuery';
import { metaobjectByHandleQuery } from './metaobjects.documents';
import { getRequestContext } from './requestContext';

/** Loads the content about a physical store. All regions share it, so it is in the shop of the United States. */
async function fetchStoreData(handle: string) {
  // Home opens without the shop's clients.
  const { openShopClient } = await import('./storeClients');
  const client = await openShopClient('US');
  const { language } = await getRequestContext();
  const variables = { handle: { handle, type: 'store_data' }, language };
  return (await client.request(metaobjectByHandleQuery, variables)).metaobject;
}

/** The content of the store that the shopper is in. Null outside of stores, and for a store without content. */
export const storeDataQuery = defineQuery((storeHandle?: string) => ({
  key: ['shopify-metaobjects', 'store-data', storeHandle],
  fetch: async () => (storeHandle ? fetchStoreData(storeHandle) : null),
  access: 'everybody',
  refetchOnMount: true,
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
}));
