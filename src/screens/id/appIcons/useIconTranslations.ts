import { useShopifyIconTranslationsQuery } from '@/backend/loyalty/tiers/queries';
import { readMetaobjects } from '@/backend/loyalty/tiers/readMetaobjects';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import type { IconTranslation } from './appIcon';

/** What the icons are called in the member's language, by their keys, and whether that is worth a wait. */
export function useIconTranslations() {
  const list = useShopifyIconTranslationsQuery();
  useFetchAllPages(list);
  const records: IconTranslation[] = readMetaobjects(list.data);
  return {
    isComing: list.isHydrating && list.failureCount === 0,
    translations: new Map(records.flatMap((record) => (record.file_key ? [[record.file_key, record]] : []))),
  };
}
