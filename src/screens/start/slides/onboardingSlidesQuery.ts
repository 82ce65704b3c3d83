import { getNextCursor } from '@/backend/client/getNextCursor';
import {
  metaobjectsShopifyDataSourcePromise,
  wwMetaobjectsShopifyDataSourcePromise,
} from '@/commerce/storefront/freshDataSources';
import { isUATEnv, ONE_HOUR_IN_MS } from '@/core/constants';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedPages } from '@/state/query/useDefinedPages';

// Slides are tried out in one shop before every region gets its own.
const openSource = isUATEnv ? wwMetaobjectsShopifyDataSourcePromise : metaobjectsShopifyDataSourcePromise;

/** The slides behind the start gate, as the shop's editors keep them. */
export const onboardingSlidesQuery = definePagedQuery((pageSize: number = 10) => ({
  key: ['shopify-metaobjects', 'onboarding-carousel-slides'],
  fetch: async (after?: string) =>
    (await openSource()).fetchMetaobjects('onboarding_carousel_slides', pageSize, false, after),
  getNext: (last) => getNextCursor(last?.metaobjects),
  pageSize,
  access: 'everybody',
  refetchOnMount: true,
  retry: 2,
  staleTime: 6 * ONE_HOUR_IN_MS,
}));

type Options = { enabled?: boolean; pageSize?: number };

export const useOnboardingStartCarouselSlidesQuery = ({ pageSize, ...options }: Options = {}) =>
  useDefinedPages(onboardingSlidesQuery(pageSize), options);
