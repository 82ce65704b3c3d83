import type { PageData, SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { fetchCustomerTags } from '@/commerce/customer-account/fetchCustomerTags';
import { fetchProductIndex } from '@/commerce/storefront/shop';
import { MAX_PAGE_QUERIES } from '@/core/constants';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { definePagedQuery, useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { prefetchColorAvailability } from './availability';
import { retryOptions } from './retryOptions';

type Options = {
  categoryId: string | undefined;
  pageSize?: number;
  refinements?: SelectedRefinements;
  sortBy?: string;
};

export const PAGE_SIZE = 40;

/** The handle of the collection with the shop's default recommendations. */
export const RECOMMENDATIONS_COLLECTION = 'cart';

/** A collection with its filters and its sort order. */
export type Listing = { id: string; refinements?: SelectedRefinements; sortBy?: string };

export const getProductIndexKey = ({ id, refinements, sortBy }: Partial<Listing>) =>
  ['shopify', 'product-index', id, refinements && JSON.stringify(refinements), sortBy] as const;

/** Loads a page of a collection. Skips pages whose products are all hidden from this customer. */
export async function fetchProductPage(query: Listing, pageData: PageData): Promise<CorlaProductIndex> {
  let page = await fetchProductIndex({ ...query, pageData });
  for (let skipped = 0; skipped < MAX_PAGE_QUERIES; skipped += 1) {
    if (page.products.length || !page.pageData?.hasNextPage) break;
    page = await fetchProductIndex({ ...query, id: page.id, pageData: page.pageData });
  }
  return page;
}

/**
 * Loads a page. If all its products are hidden, the member's tags may be stale, so both are refetched, except for
 * recommendations, which many screens show.
 */
async function fetchPageWithCurrentTags(query: Listing, pageData: PageData): Promise<CorlaProductIndex> {
  const page = await fetchProductPage(query, pageData);
  if (!page.lacksAccess || query.id === RECOMMENDATIONS_COLLECTION) return page;
  await fetchCustomerTags({ refetch: 'force' });
  return fetchProductPage(query, pageData);
}

export const productIndexQuery = definePagedQuery(
  ({ categoryId, pageSize = PAGE_SIZE, refinements, sortBy }: Options) => ({
    key: getProductIndexKey({ id: categoryId, refinements, sortBy }),
    fetch: async (from?: PageData) => {
      if (!categoryId) return undefined;
      const query = { id: categoryId, refinements, sortBy };
      const page = await fetchPageWithCurrentTags(query, { ...from, limit: pageSize });
      prefetchColorAvailability(page.products);
      return page;
    },
    getNext: (last) => (last?.pageData?.hasNextPage && last.pageData.nextCursor ? last.pageData : undefined),
    pageSize,
    access: 'everybody',
    ...retryOptions,
  }),
);

/** Loads a collection's products, page by page. */
export const useProductIndexQuery = ({ enabled, ...options }: Options & { enabled?: boolean }) =>
  useDefinedPagedQuery(productIndexQuery(options), { enabled });
