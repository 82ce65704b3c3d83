import type { PageData, SelectedRefinements } from '@framework/commerce-integration';
import type { CorlaProductIndex } from '@/commerce/records/CorlaProductIndex';
import { shopifyDataSourcePromise } from '@/commerce/storefront/dataSources';
import { MAX_PAGE_QUERIES } from '@/core/constants';
import { useCustomInfiniteQuery } from '@/state/query';
import { readColors } from './availability';
import { cacheReducedProducts } from './productCache';
import { retryOptions } from './retryOptions';

type Options = {
  categoryId: string | undefined;
  enabled?: boolean;
  pageSize?: number;
  refinements?: SelectedRefinements;
  sortBy?: string;
  staleTime?: number;
};

type Listing = { id: string; pageSize: number; refinements?: SelectedRefinements; sortBy?: string };

/** Pages all of whose products are hidden from this customer are passed over. */
async function fetchPage({ pageSize, ...query }: Listing, from: PageData | undefined) {
  const { fetchProductIndex } = await shopifyDataSourcePromise;
  let page: CorlaProductIndex = await fetchProductIndex({ ...query, pageData: { ...from, limit: pageSize } });
  for (let skipped = 0; skipped < MAX_PAGE_QUERIES; skipped += 1) {
    if (page.products.length || !page.pageData?.hasNextPage) break;
    page = await fetchProductIndex({ ...query, pageData: page.pageData });
  }
  return page;
}

/** A collection's products, page by page. */
export const useProductIndexQuery = ({
  categoryId,
  enabled,
  pageSize = 40,
  refinements,
  sortBy,
  staleTime,
}: Options) =>
  useCustomInfiniteQuery<CorlaProductIndex, PageData | undefined>(
    ['shopify', 'product-index', categoryId, refinements && JSON.stringify(refinements), sortBy],
    async ({ pageParam }) => {
      if (!categoryId) return undefined;
      const page = await fetchPage({ id: categoryId, pageSize, refinements, sortBy }, pageParam);
      cacheReducedProducts(page.products);
      void readColors(page.products);
      return page;
    },
    (last) => (last?.pageData?.hasNextPage && last.pageData.nextCursor ? last.pageData : undefined),
    undefined,
    {
      allowUnauthenticated: true,
      enabled,
      pageSizeKey: pageSize,
      ...retryOptions,
      ...(staleTime !== undefined && { staleTime }),
    },
  );
