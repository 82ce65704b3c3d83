import { useShopifyIconTranslationsQuery } from '@/backend/loyalty/tiers/queries';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import type { IconTranslation } from './appIcon';

/** The texts of the icons in the member's language, by their file keys, and whether a screen should wait for them. */
export function useIconTranslations() {
  const list = useShopifyIconTranslationsQuery();
  useFetchAllPages(list);
  const records: IconTranslation[] = readMetaobjects(list.data);
  return {
    isComing: list.isHydrating && list.failureCount === 0,
    translations: new Map(records.flatMap((record) => (record.file_key ? [[record.file_key, record]] : []))),
  };
}
