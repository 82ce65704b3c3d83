import { useShopifyIconTranslationsQuery } from '@/backend/loyalty/tiers/queries';
import { readMetaobjects } from '@/backend/loyalty/tiers/readMetaobjects';
import { useLocale } from '@/core/locale/useLocale';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import type { IconTranslation } from './appIcon';

/** What the icons are called in the member's language, by their keys, and whether more of it is on its way. */
export function useIconTranslations() {
  const isNeeded = Boolean(useLocale()?.isJALanguage);
  const { data, fetchNextPage, hasNextPage, isError, isFetchingNextPage, isLoading } =
    useShopifyIconTranslationsQuery();
  useFetchAllPages({ fetchNextPage, hasNextPage, isError, isFetchingNextPage, isLoading });
  const records: IconTranslation[] = readMetaobjects(data);
  return {
    isComing: isNeeded && !isError && (!data || isFetchingNextPage || hasNextPage),
    translations: new Map(records.flatMap((record) => (record.file_key ? [[record.file_key, record]] : []))),
  };
}
