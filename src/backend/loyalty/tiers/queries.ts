import { getNextCursor } from '@/backend/client/getNextCursor';
import { metaobjectsShopifyDataSourcePromise } from '@/commerce/storefront/freshDataSources';
import type { MetaobjectsQuery } from '@/commerce/storefront/metaobjects.generated';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { useLocale } from '@/core/locale/useLocale';
import { fetchInfiniteQuery, useCustomInfiniteQuery } from '@/state/query';

/** What the shop tells of the loyalty program, page by page. */

type Options = { enabled?: boolean; pageSize?: number };
type Cursor = string | undefined;

const PAGE_SIZE = 10;

const readPages =
  (type: string, pageSize: number) =>
  async ({ pageParam }: { pageParam: Cursor }) =>
    (await metaobjectsShopifyDataSourcePromise()).fetchMetaobjects(type, pageSize, true, pageParam);

const getNextPage = (last: MetaobjectsQuery | null) => getNextCursor(last?.metaobjects);

const tiersKey = ['shopify-metaobjects', 'tiers'];

export const useLoyaltyTiersQuery = ({ enabled, pageSize = PAGE_SIZE }: Options = {}) =>
  useCustomInfiniteQuery<MetaobjectsQuery, Cursor>(
    tiersKey,
    readPages('tier', pageSize),
    getNextPage,
    undefined,
    { enabled, pageSizeKey: pageSize, retry: 3 },
  );

/** For code outside the screens. */
export const fetchTiers = ({ pageSize = PAGE_SIZE }: Pick<Options, 'pageSize'> = {}) =>
  fetchInfiniteQuery<MetaobjectsQuery, Cursor>(tiersKey, readPages('tier', pageSize), undefined, {
    getNextPageParam: getNextPage,
    pageSizeKey: pageSize,
  });

export const useSpecialProgramsQuery = ({ enabled, pageSize = PAGE_SIZE }: Options = {}) =>
  useCustomInfiniteQuery<MetaobjectsQuery, Cursor>(
    ['shopify-metaobjects', 'special-programs'],
    readPages('special_program', pageSize),
    getNextPage,
    undefined,
    { enabled, pageSizeKey: pageSize, retry: 3 },
  );

/** The back-end knows its achievements in English only. */
export function useShopifyAchievementTranslationsQuery({
  enabled = true,
  pageSize = PAGE_SIZE,
}: Options = {}) {
  const locale = useLocale();
  return useCustomInfiniteQuery<MetaobjectsQuery, Cursor>(
    ['shopify-metaobjects', 'achievement-translations'],
    readPages('achievement', pageSize),
    getNextPage,
    undefined,
    {
      allowUnauthenticated: true,
      enabled: enabled && Boolean(locale?.isJALanguage),
      pageSizeKey: pageSize,
      retry: 2,
      staleTime: 6 * ONE_HOUR_IN_MS,
    },
  );
}
