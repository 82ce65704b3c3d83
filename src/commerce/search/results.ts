import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { SearchSuggestions } from '@framework/commerce-datasource/records/SearchSuggestions';
import type { SortingOption } from '@framework/commerce-datasource/tables/ProductCollectionSorts';
import type { CorlaProductIndexLegacy } from '@/records/shop/CorlaProductIndexLegacy';
import type { CorlaProductLegacy } from '@/records/shop/CorlaProductLegacy';
import { isSelectBucket, type SearchFacet, type SearchResponse, type SuggestionsResponse } from './responses';
import { toCursor } from './searchParameters';

/** Converts an id of the search service into one of the storefront. */
export type IdMapper = (id: string) => string | undefined;

export const mapId = (id: string, mapper: IdMapper | undefined): string => mapper?.(id) ?? id;

/** Converts a filter. Only lists are supported, so a filter with a range, such as the price, has no values. */
export const facetToRefinement = ({ attribute, title, type, buckets }: SearchFacet): FilterItem => ({
  id: attribute,
  title,
  values:
    type === 'select'
      ? (buckets ?? []).filter(isSelectBucket).map(({ value, count }) => ({ count, title: value, value }))
      : [],
});

/** Converts the facets, and omits those without values. */
export const factetsToRefinements = (facets: readonly SearchFacet[]): FilterItem[] =>
  facets.map(facetToRefinement).filter(({ values }) => values?.length);

/**
 * Converts a page of results. The service's responses count pages from 1 but its requests from 0, so a response's page
 * number requests the next page.
 */
export const responseToProductIndex = (
  { currentItemCount, facets, itemsPerPage, startIndex, totalItems }: SearchResponse,
  query: ProductQuery,
  products: CorlaProductLegacy[],
  sortingOptions: SortingOption[],
): CorlaProductIndexLegacy => ({
  total: totalItems,
  keyword: query.keyword,
  refinements: factetsToRefinements(facets ?? []),
  selectedRefinements: query.refinements,
  products,
  page: Math.floor(startIndex / itemsPerPage) + 1,
  limit: itemsPerPage,
  hasPrevPage: startIndex > 0,
  hasNextPage: startIndex + currentItemCount < totalItems,
  prevCursor: toCursor(startIndex, query),
  nextCursor: toCursor(startIndex + currentItemCount, query),
  sortingOptions,
  selectedSortingOption: query.sortBy ?? sortingOptions[0]?.id,
});

export const responseToSuggestions = (
  keyword: string,
  { categories, items, suggestions }: SuggestionsResponse,
  productIdMapper?: IdMapper,
  categoryIdMapper?: IdMapper,
): SearchSuggestions => ({
  query: keyword,
  keywordSuggestions: suggestions?.map((title) => ({ title, query: title })),
  productSuggestions: {
    products: (items ?? []).map(({ product_id, title }) => ({
      title: title ?? '',
      productId: mapId(product_id, productIdMapper),
    })),
  },
  ...(categories && {
    categorySuggestions: {
      categories: categories.map(({ category_id, title }) => ({
        categoryId: mapId(category_id, categoryIdMapper),
        title: title ?? '',
      })),
    },
  }),
});
