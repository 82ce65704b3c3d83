import type { LegacyProduct } from './LegacyProduct';

export type SortingOption = { id: string; title: string };

/** A group of values that filter a product list, each with its number of products. */
export type FilterItem = {
  id: string;
  title: string;
  values?: { count?: number; title: string; value: string }[];
};

/** A page of a collection or of search results. */
export type LegacyProductIndex = {
  products: LegacyProduct[];
  /** Missing for search results. */
  title?: string;
  handle?: string;
  page?: number;
  limit?: number;
  selectedSortingOption?: string;
  sortingOptions: SortingOption[];
  hasPrevPage: boolean;
  hasNextPage: boolean;
  prevCursor?: string;
  nextCursor?: string;
  /** Set only by data sources with their own search service. */
  keyword?: string;
  total?: number;
  refinements?: FilterItem[];
  selectedRefinements?: Record<string, string[]>;
};
