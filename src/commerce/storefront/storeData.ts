import { ONE_HOUR_IN_MS } from '@/core/constants';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

/** Loads the content about a physical store. All regions share it. */
async function fetchStoreData(storeHandle: string) {
  const { wwMetaobjectsShopifyDataSourcePromise } = await import(
    '@/commerce/storefront/statelessDataSources'
  );
  const source = await wwMetaobjectsShopifyDataSourcePromise();
  const response = await source.fetchMetaobjectByHandle('store_data', storeHandle);
  return response.data ? response : null;
}

const storeDataQuery = defineQuery((storeHandle?: string) => ({
  key: ['shopify-metaobjects', 'store-data', storeHandle],
  fetch: async () => (storeHandle ? fetchStoreData(storeHandle) : null),
  access: 'everybody',
  refetchOnMount: true,
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
}));

/** Loads the content of the store that the shopper is in. Null outside of stores, and for a store without content. */
export const useStoreDataQuery = ({ storeHandle }: { storeHandle?: string }) =>
  useDefinedQuery(storeDataQuery(storeHandle));
