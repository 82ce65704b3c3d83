import { ONE_HOUR_IN_MS } from '@/core/constants';
import { useCustomQuery } from '@/state/query/useCustomQuery';

/** Stores are described in one place for all regions. */
async function readStoreData(storeHandle: string) {
  const { wwMetaobjectsShopifyDataSourcePromise } = await import('@/commerce/storefront/freshDataSources');
  const source = await wwMetaobjectsShopifyDataSourcePromise();
  const answer = await source.fetchMetaobjectByHandle('store_data', storeHandle);
  return answer.data ? answer : null;
}

/** What the store that the shopper is in has to show; null outside of stores, and for one that has nothing. */
export const useStoreDataQuery = ({ storeHandle }: { storeHandle?: string }) =>
  useCustomQuery(
    ['shopify-metaobjects', 'store-data', storeHandle],
    async () => (storeHandle ? readStoreData(storeHandle) : null),
    { allowUnauthenticated: true, refetchOnMount: true, retry: 2, staleTime: 6 * ONE_HOUR_IN_MS },
  );
