import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import { type Guarded, g } from '@/core/guards/g';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import type { CorlaProductIndex, Refinement } from '@/records/shop/CorlaProductIndex';
import { toCursor } from './searchParameters';

/* Guards for the search service's responses. All fields may be missing. */

const isOptionalString = g.string().maybe();
const id = g.string();

const items = g.array(g.object({ product_id: id, title: isOptionalString })).maybe();

/** A selectable value of a filter. Filters with a range have other buckets. */
const isSelectBucket = g.object({ value: g.string(), count: g.number() });

const isFacet = g.object({
  attribute: g.string(),
  title: g.string(),
  type: g.string(),
  buckets: g.array().maybe(),
});

export const isSearchResponse = g.object({
  items,
  facets: g.array(isFacet).maybe(),
  startIndex: g.number(),
  itemsPerPage: g.number(),
  currentItemCount: g.number(),
  totalItems: g.number(),
});

export const isSuggestionsResponse = g.object({
  items,
  suggestions: g.array(g.string()).maybe(),
  categories: g.array(g.object({ category_id: id, title: isOptionalString })).maybe(),
});

type SearchFacet = Guarded<typeof isFacet>;
type SearchResponse = Guarded<typeof isSearchResponse>;

/** The sort orders of a keyword search: the service's key and the direction. */
const sortOrders: readonly [id: string, label: string][] = [
  ['relevance desc', 'Relevance'],
  ['title asc', 'Title: A-Z'],
  ['title desc', 'Title: Z-A'],
  ['created desc', 'Date: New to Old'],
  ['created asc', 'Date: Old to New'],
  ['price asc', 'Price: Low to High'],
  ['price desc', 'Price: High to Low'],
  ['discount desc', 'Discount: High to Low'],
  ['sales_amount desc', 'Bestselling'],
];

/** Converts a filter. Only lists are supported, so a filter with a range, such as the price, is omitted. */
function toRefinement(
  { attribute, buckets, title, type }: SearchFacet,
  selected: ReadonlySet<string>,
): Refinement[] {
  const values = type === 'select' ? (buckets ?? []).filter(isSelectBucket) : [];
  if (!values.length) return [];
  return [
    {
      id: attribute,
      label: title,
      values: values.map(({ count, value }) => ({
        count,
        isSelected: selected.has(value),
        label: value,
        value,
      })),
    },
  ];
}

/**
 * Converts a page of results. The service's responses count pages from 1 but its requests from 0, so a response's page
 * number requests the next page.
 */
export function toResultPage(
  { currentItemCount, facets, itemsPerPage, startIndex, totalItems }: SearchResponse,
  query: ProductQuery,
  products: ListProduct[],
): CorlaProductIndex {
  const { keyword = '', refinements = {}, sortBy = 'relevance desc' } = query;
  const end = startIndex + currentItemCount;
  // A selected value is marked in every group that has it.
  const selected = new Set(Object.values(refinements).flat());
  return {
    id: keyword,
    handle: keyword,
    title: keyword,
    products,
    total: totalItems,
    pageData: {
      // The total may include products that the service doesn't return, so an empty page is the last one.
      hasNextPage: currentItemCount > 0 && end < totalItems,
      hasPrevPage: startIndex > 0,
      limit: itemsPerPage,
      nextCursor: toCursor(end, query),
      page: Math.floor(startIndex / itemsPerPage) + 1,
      prevCursor: toCursor(startIndex, query),
    },
    refinements: facets?.flatMap((facet) => toRefinement(facet, selected)),
    sortingOptions: sortOrders.map(([id, label]) => ({ id, isSelected: id === sortBy, label })),
  };
}
