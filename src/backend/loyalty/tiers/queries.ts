import { getNextCursor } from '@/backend/client/getNextCursor';
import {
  metaobjectsShopifyDataSourcePromise,
  wwMetaobjectsShopifyDataSourcePromise,
} from '@/commerce/storefront/freshDataSources';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { useLocale } from '@/core/locale/useLocale';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedPages } from '@/state/query/useDefinedPages';

/** What the shop tells of the loyalty program, page by page. */

type Settings = { retry: number; access?: 'everybody'; staleTime?: number };

const defineMetaobjectsQuery = (name: string, type: string, settings: Settings) =>
  definePagedQuery((pageSize: number = 10) => ({
    key: ['shopify-metaobjects', name],
    fetch: async (cursor?: string) =>
      (await metaobjectsShopifyDataSourcePromise()).fetchMetaobjects(type, pageSize, true, cursor),
    getNext: (last) => getNextCursor(last?.metaobjects),
    pageSize,
    ...settings,
  }));

export const loyaltyTiersQuery = defineMetaobjectsQuery('tiers', 'tier', { retry: 3 });

export const specialProgramsQuery = defineMetaobjectsQuery('special-programs', 'special_program', {
  retry: 3,
});

const translations: Settings = { access: 'everybody', retry: 2, staleTime: 6 * ONE_HOUR_IN_MS };
const achievementsQuery = defineMetaobjectsQuery('achievement-translations', 'achievement', translations);
const iconsQuery = defineMetaobjectsQuery('icon-translations', 'icon', translations);

type Options = { enabled?: boolean; pageSize?: number };

/** The back-end knows its achievements and icons in English only. */
function useTranslations(query: typeof achievementsQuery, { enabled = true, pageSize }: Options = {}) {
  const locale = useLocale();
  return useDefinedPages(query(pageSize), { enabled: enabled && Boolean(locale?.isJALanguage) });
}

export const useShopifyAchievementTranslationsQuery = (options?: Options) =>
  useTranslations(achievementsQuery, options);

export const useShopifyIconTranslationsQuery = (options?: Options) => useTranslations(iconsQuery, options);

/** Offers of a card that came before today's: one list for all regions. */
export const loyaltyLegacyCampaignIdsQuery = definePagedQuery((pageSize: number = 50) => ({
  key: ['shopify-metaobjects', 'loyalty-legacy-campaign-ids'],
  fetch: async (cursor?: string) =>
    (await wwMetaobjectsShopifyDataSourcePromise()).fetchMetaobjects(
      'legacy_loyalty_card_offer_ids',
      pageSize,
      false,
      cursor,
    ),
  getNext: (last) => getNextCursor(last?.metaobjects),
  pageSize,
  refetchOnMount: true,
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
}));
