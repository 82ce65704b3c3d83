import type { PageData, SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { createChangeDetector } from '@/core/changes/createChangeDetector';
import { logError } from '@/core/logging/console';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { definePagedQuery, useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { prefetchColorAvailability } from './availability';
import { retryOptions } from './retryOptions';
import { fetchProductPage, getProductIndexKey, productIndexQuery } from './useProductIndexQuery';

export type MultiListing = {
  /** The collections by handle or id, in the order in which they are loaded. */
  categoryIds: readonly string[];
  initialPageSize: number;
  pageSize: number;
  refinements?: SelectedRefinements;
  sortBy?: string;
};

/** The start of the next page: a collection, and the position in it. */
type Position = { categoryIndex: number; pageData?: PageData };

type Page = { productIndexes: CorlaProductIndex[]; next?: Position };

/**
 * Fills a page from one collection after another. Skips a collection that can't be loaded, so that the others are still
 * shown.
 */
async function fetchPage(
  { categoryIds, initialPageSize, pageSize, ...listing }: MultiListing,
  from: Position | undefined,
): Promise<Page> {
  const hasChanged = createChangeDetector();
  const first = from?.categoryIndex ?? 0;
  const productIndexes: CorlaProductIndex[] = [];
  let remaining = from ? pageSize : initialPageSize;
  let failure: unknown;
  for (const [index, id] of categoryIds.entries()) {
    if (index < first) continue;
    if (remaining <= 0) return { productIndexes, next: { categoryIndex: index } };
    const request = { ...(index === first && from?.pageData), limit: remaining };
    try {
      const response = await fetchProductPage({ ...listing, id }, request);
      if (response.products.length) {
        productIndexes.push(response);
        // The collection's own screen begins with these products.
        const ownQuery = productIndexQuery({ ...listing, categoryId: response.handle ?? id });
        const isStart = !request.nextCursor && !ownQuery.read();
        if (isStart) ownQuery.fill({ pages: [response], pageParams: [request] }, hasChanged);
      }
      remaining -= response.products.length;
      if (response.pageData?.hasNextPage) {
        return { productIndexes, next: { categoryIndex: index, pageData: response.pageData } };
      }
    } catch (error) {
      logError(`Failed to fetch products for category ${id}:`, error);
      failure = error;
    }
  }
  if (failure && !productIndexes.length) throw failure;
  return { productIndexes };
}

export const multiProductIndexQuery = definePagedQuery((options: MultiListing) => ({
  key: getProductIndexKey({ ...options, id: options.categoryIds.join(',') }),
  fetch: async (from?: Position) => {
    const page = await fetchPage(options, from);
    prefetchColorAvailability(page.productIndexes.flatMap(({ products }) => products));
    return page;
  },
  getNext: (last) => last?.next,
  pageSize: options.pageSize,
  access: 'everybody',
  ...retryOptions,
}));

/** Loads the products of several collections as one list, page by page. */
export const useMultiProductIndexQuery = (options: MultiListing) =>
  useDefinedPagedQuery(multiProductIndexQuery(options), { enabled: options.categoryIds.length > 0 });
