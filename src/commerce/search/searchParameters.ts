import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';

/* The search service's filter by stock, and its values. */

export const STOCK_STATUS = 'stock_status';
export const IN_STOCK = 'In Stock';
export const SOLD_OUT = 'Out Of Stock';

const isSortDirection = g.literal('asc', 'desc');

const PAGE_SIZE = 20;

const joinRefinements = (refinements: NonNullable<ProductQuery['refinements']>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(refinements)
      .filter(([, values]) => values.length)
      .map(([group, values]) => [group, values.join('|')]),
  );

/**
 * Creates the cursor for a position among the results of a search. The service has no cursors, but page numbers can't
 * continue a list whose pages differ in size. A cursor contains its search, so that it can't continue another one.
 */
export const toCursor = (position: number, { keyword, refinements, sortBy }: ProductQuery) =>
  `${position} ${JSON.stringify([keyword, sortBy, refinements])}`;

/** Returns the range of results to request: those after or before a cursor, or else a page. The first page is 0. */
function getResultRange({ limit = PAGE_SIZE, nextCursor, page = 0, prevCursor }: ProductQuery) {
  if (nextCursor) return { startIndex: Number.parseInt(nextCursor, 10), maxResults: limit };
  if (!prevCursor) return { startIndex: page * limit, maxResults: limit };
  const end = Number.parseInt(prevCursor, 10);
  const startIndex = Math.max(end - limit, 0);
  return { startIndex, maxResults: end - startIndex };
}

export function productQueryToSearchaniseParams(query: ProductQuery) {
  const { keyword, refinements, sortBy } = query;
  const [sortKey, direction] = sortBy?.split(' ') ?? [];
  return {
    q: keyword,
    ...getResultRange(query),
    sortBy: sortKey,
    sortOrder: validate(direction, isSortDirection),
    restrictBy: refinements && joinRefinements(refinements),
    queryCorrection: true,
    items: true,
    suggestions: false,
    facets: true,
    facetsShowUnavailableOptions: false,
  };
}

/**
 * Twice as many products as are suggested, since some may be hidden from the customer. Not more, since each one is then
 * loaded from the shop.
 */
const MAX_REQUESTED_PRODUCTS = 8;

/** Builds the parameters of a request for suggestions. The suggestions omit sold-out products, as a search does. */
export const keywordToSearchaniseParams = (keyword: string) => ({
  maxResults: MAX_REQUESTED_PRODUCTS,
  restrictBy: { [STOCK_STATUS]: IN_STOCK },
  items: true,
  suggestions: true,
  categories: true,
  pages: false,
  facets: false,
  q: keyword,
});
