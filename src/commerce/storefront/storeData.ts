import { ONE_HOUR_IN_MS } from '@/core/constants';
import { defineQuery } from '@/state/query/defineQuery';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';

/** Stores are described in one place for all regions. */
async function readStoreData(storeHandle: string) {
  const { wwMetaobjectsShopifyDataSourcePromise } = await import('@/commerce/storefront/freshDataSources');
  const source = await wwMetaobjectsShopifyDataSourcePromise();
  const answer = await source.fetchMetaobjectByHandle('store_data', storeHandle);
  return answer.data ? answer : null;
}

const storeDataQuery = defineQuery((storeHandle?: string) => ({
  key: ['shopify-metaobjects', 'store-data', storeHandle],
  fetch: async () => (storeHandle ? readStoreData(storeHandle) : null),
  access: 'everybody',
  refetchOnMount: true,
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
}));

/** What the store that the shopper is in has to show; null outside of stores, and for one that has nothing. */
export const useStoreDataQuery = ({ storeHandle }: { storeHandle?: string }) =>
  useDefinedQuery(storeDataQuery(storeHandle));
