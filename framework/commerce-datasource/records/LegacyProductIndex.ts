import type { SortingOption } from '../tables/ProductCollectionSorts';
import type { LegacyProduct } from './LegacyProduct';

/** A group of values that narrow a product list, each with the number of products that have it. */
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
  /** Set only by data sources that have a search service of their own. */
  keyword?: string;
  total?: number;
  refinements?: FilterItem[];
  selectedRefinements?: Record<string, string[]>;
};
