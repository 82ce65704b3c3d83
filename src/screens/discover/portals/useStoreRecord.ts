import { useStoreDataQuery } from '@/commerce/storefront/storeData';
import { transformMetaobjectData } from '@/commerce/storefront/transformMetaobjectsData';
import { useStoreFlag } from '@/core/store/flags';
import { getStoreHandle } from '@/core/store/zoneInfo';

/** What the store that the shopper stands in has to show in the feed; nothing outside of stores. */
export function useStoreRecord() {
  const storeHandle = getStoreHandle(useStoreFlag('lastZoneInfo'));
  const { data: store } = useStoreDataQuery({ storeHandle });
  return store ? transformMetaobjectData<'achievement_ids' | 'moment_id'>(store) : undefined;
}
