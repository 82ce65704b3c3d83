import { transformMetaobjectData } from '@/commerce/storefront/readMetaobjects';
import { storeDataQuery } from '@/commerce/storefront/storeData';
import { useStoreFlag } from '@/core/store/flags';
import { getStoreHandle } from '@/core/store/zoneInfo';
import { useDefinedQuery } from '@/state/query/defineQuery';

/**
 * Returns the record of the store that the shopper is in, with its achievements and moment, or `undefined` outside of
 * stores.
 */
export function useVisitedStore() {
  const storeHandle = getStoreHandle(useStoreFlag('lastZoneInfo'));
  const { data: store } = useDefinedQuery(storeDataQuery(storeHandle));
  return store ? transformMetaobjectData<'achievement_ids' | 'moment_id'>(store) : undefined;
}
