import { defineMetaobjectsQuery } from '@/commerce/storefront/defineMetaobjectsQuery';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { useLocale } from '@/core/locale/useLocale';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';

/* Queries for the shop's content about the loyalty program. */

export const loyaltyTiersQuery = defineMetaobjectsQuery({ name: 'tiers', type: 'tier', retry: 3 });

export const specialProgramsQuery = defineMetaobjectsQuery({
  name: 'special-programs',
  type: 'special_program',
  retry: 3,
});

const translations = { access: 'everybody', retry: 2, staleTime: 6 * ONE_HOUR_IN_MS } as const;

const achievementsQuery = defineMetaobjectsQuery({
  name: 'achievement-translations',
  type: 'achievement',
  ...translations,
});
const iconsQuery = defineMetaobjectsQuery({ name: 'icon-translations', type: 'icon', ...translations });

/** English needs no translations: the back-end's achievements and icons are in English. */
function useTranslations(query: typeof achievementsQuery) {
  const { language = 'en' } = useLocale() ?? {};
  const list = useDefinedPagedQuery(query(), { enabled: language !== 'en' });
  useFetchAllPages(list);
  return list;
}

export const useShopifyAchievementTranslationsQuery = () => useTranslations(achievementsQuery);

export const useShopifyIconTranslationsQuery = () => useTranslations(iconsQuery);

/** The offers with old card designs, which come last when members select the design of their card. */
export const oldCardOfferIdsQuery = defineMetaobjectsQuery({
  name: 'loyalty-legacy-campaign-ids',
  type: 'legacy_loyalty_card_offer_ids',
  hasVoskPrefix: false,
  isFromWWShop: true,
  pageSize: 50,
  refetchOnMount: true,
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
});
