import { useShopifyIconTranslationsQuery } from '@/backend/loyalty/tiers/queries';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import type { IconTranslation } from './appIcon';

/** Returns the icon translations by file key, and whether a screen should wait for them. */
export function useIconTranslations() {
  const list = useShopifyIconTranslationsQuery();
  const records: IconTranslation[] = readMetaobjects(list.data);
  return {
    isPending: list.isLoadingAllPages && list.failureCount === 0,
    translations: new Map(records.flatMap((record) => (record.file_key ? [[record.file_key, record]] : []))),
  };
}
