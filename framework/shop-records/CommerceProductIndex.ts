import type { ProductIndexFragment } from '@framework/storefront-api/fragments.generated';
import { type Connection, DEFAULT_LIMIT } from '@framework/storefront-api/pagination';
import type { ProductFilter } from '@framework/storefront-api/schema.generated';

/** A sort option. Its id is a sort key of the storefront, with or without a direction. */
export type SortOption = { id: string; label: string; isSelected: boolean };

export type RefinementValue = {
  label: string;
  /** A product filter as JSON. Sending it back in a query selects this value. */
  value: string;
  isSelected: boolean;
  count: number;
  refinementGroupId: string;
};

export type Refinement = { id: string; label: string; values: RefinementValue[] };

/** The selected values by refinement id. */
export type SelectedRefinements = Record<string, string[]>;

/** The position of a page in its list. Sent back unchanged, it requests the next page. */
export type PageData = {
  limit?: number;
  hasNextPage?: boolean;
  hasPrevPage?: boolean;
  nextCursor?: string;
  prevCursor?: string;
};

export type ProductIndexQuery = {
  /** A collection's global id or handle. */
  id: string;
  pageData?: PageData;
  refinements?: SelectedRefinements;
  /** The id of a sort option. */
  sortBy?: string;
};

export type ProductResultsQuery = { searchTerm?: string; pageData?: PageData; sortBy?: string };

type Filter = ProductIndexFragment['products']['filters'][number];

const isFilter = (value: unknown): value is ProductFilter => typeof value === 'object' && value !== null;

function parseFilter(text: string): ProductFilter {
  const filter: unknown = JSON.parse(text);
  if (!isFilter(filter)) throw new Error(`Invalid product filter: ${text}`);
  return filter;
}

/** Converts the selected values to storefront filters: one list for all refinements. */
export function denormalizeFilters(refinements: SelectedRefinements = {}) {
  const selected = Object.values(refinements);
  return selected.length > 0 ? { filters: selected.flat().map(parseFilter) } : {};
}

export const normalizeFilter = (
  { id, label, values }: Filter,
  selected: SelectedRefinements = {},
): Refinement => ({
  id,
  label,
  values: values.map((value) => ({
    label: value.label,
    value: value.input ?? value.id,
    isSelected: selected[id]?.includes(value.input) ?? false,
    count: value.count,
    refinementGroupId: id,
  })),
});

/** Creates the paging data from a response. The limit is that of the request. */
export function normalizePageData(
  { pageInfo, edges }: Connection,
  { limit, nextCursor, prevCursor }: PageData = {},
): PageData {
  const { hasNextPage, hasPreviousPage } = pageInfo;
  return {
    limit: limit ?? (nextCursor || prevCursor ? DEFAULT_LIMIT : undefined),
    hasNextPage,
    hasPrevPage: hasPreviousPage,
    nextCursor: hasNextPage ? edges.at(-1)?.cursor : undefined,
    prevCursor: hasPreviousPage ? edges[0]?.cursor : undefined,
  };
}
