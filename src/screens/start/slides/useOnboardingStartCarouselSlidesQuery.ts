import type { MetaobjectsQuery } from '@/commerce/storefront/metaobjects.generated';
import { isUATEnv, ONE_HOUR_IN_MS } from '@/core/constants';
import { useCustomInfiniteQuery } from '@/state/query/useCustomInfiniteQuery';

type Options = { enabled?: boolean; pageSize?: number };

async function fetchSlides(pageSize: number, after?: string) {
  const sources = await import('@/commerce/storefront/freshDataSources');
  // Slides are tried out in one shop before every region gets its own.
  const open = isUATEnv
    ? sources.wwMetaobjectsShopifyDataSourcePromise
    : sources.metaobjectsShopifyDataSourcePromise;
  return (await open()).fetchMetaobjects('onboarding_carousel_slides', pageSize, false, after);
}

/** The slides behind the start gate, as the shop's editors keep them. */
export const useOnboardingStartCarouselSlidesQuery = ({ enabled = true, pageSize = 10 }: Options = {}) =>
  useCustomInfiniteQuery<MetaobjectsQuery, string | undefined>(
    ['shopify-metaobjects', 'onboarding-carousel-slides'],
    ({ pageParam }) => fetchSlides(pageSize, pageParam),
    (lastPage) => {
      const { endCursor, hasNextPage } = lastPage?.metaobjects.pageInfo ?? {};
      return hasNextPage ? endCursor : undefined;
    },
    undefined,
    {
      allowUnauthenticated: true,
      enabled,
      pageSizeKey: pageSize,
      refetchOnMount: true,
      retry: 2,
      staleTime: 6 * ONE_HOUR_IN_MS,
    },
  );
