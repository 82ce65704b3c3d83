import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import { enumGuard } from '@/core/guards/flat';
import { validate } from '@/core/guards/validate';
import { IN_STOCK, STOCK_STATUS } from './stockStatus';

export const SearchSortTypes = { asc: 'asc', desc: 'desc' } as const;

const isSortType = enumGuard(SearchSortTypes);

const PAGE_SIZE = 20;

const readRefinements = (refinements: NonNullable<ProductQuery['refinements']>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(refinements)
      .filter(([, values]) => values.length)
      .map(([group, values]) => [group, values.join('|')]),
  );

/** Makes the parameters of a search request. The first page has the number 0. */
export function productQueryToSearchaniseParams({
  keyword,
  limit = PAGE_SIZE,
  page = 0,
  refinements,
  sortBy,
}: ProductQuery) {
  const [sortKey, direction] = sortBy?.split(' ') ?? [];
  return {
    q: keyword,
    startIndex: page * limit,
    maxResults: limit,
    sortBy: sortKey,
    sortOrder: validate(direction, isSortType),
    restrictBy: refinements && readRefinements(refinements),
    queryCorrection: true,
    items: true,
    suggestions: false,
    facets: true,
    facetsShowUnavailableOptions: false,
  };
}

/** Makes the parameters of a request for suggestions. A search leaves out what is sold out, so they do, too. */
export const keywordToSearchaniseParams = (keyword: string) => ({
  restrictBy: { [STOCK_STATUS]: IN_STOCK },
  items: true,
  suggestions: true,
  categories: true,
  pages: false,
  facets: false,
  q: keyword,
});
