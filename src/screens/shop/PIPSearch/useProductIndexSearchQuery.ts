import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { prefetchColorAvailability } from '@/commerce/products/queries/availability';
import { retryOptions } from '@/commerce/products/queries/retryOptions';
import { PAGE_SIZE } from '@/commerce/products/queries/useProductIndexQuery';
import { search } from '@/commerce/search/search';
import { MAX_SEARCH_PAGE_QUERIES } from '@/core/constants';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { definePagedQuery, useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { appendInStockSearchFilter } from './stockFilters';

type PageData = NonNullable<CorlaProductIndex['pageData']>;

type Options = {
  keyword: string;
  refinements?: SelectedRefinements;
  sortBy?: string;
};

const productIndexSearchQuery = definePagedQuery(({ keyword, refinements, sortBy }: Options) => {
  const fetchPage = (pageData: PageData) =>
    search({ ...pageData, keyword, refinements: appendInStockSearchFilter(refinements), sortBy });
  return {
    key: ['shopify', 'product-index-search', keyword, refinements && JSON.stringify(refinements), sortBy],
    async fetch(from?: PageData) {
      if (!keyword) return undefined;
      let page = await fetchPage({ ...from, limit: PAGE_SIZE });
      for (let skipped = 0; skipped < MAX_SEARCH_PAGE_QUERIES; skipped += 1) {
        if (page.products.length || !page.pageData?.hasNextPage) break;
        page = await fetchPage(page.pageData);
      }
      prefetchColorAvailability(page.products);
      return page;
    },
    getNext: (last) => (last?.pageData?.hasNextPage ? last.pageData : undefined),
    pageSize: PAGE_SIZE,
    access: 'everybody',
    ...retryOptions,
  };
});

/** Loads search results page by page. Skips pages on which the shop no longer shows any product. */
export const useProductIndexSearchQuery = (options: Options) =>
  useDefinedPagedQuery(productIndexSearchQuery(options));
