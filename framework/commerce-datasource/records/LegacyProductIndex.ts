import type { SortingOption } from '../tables/ProductCollectionSorts';
import type { LegacyProduct } from './LegacyProduct';

/** A group of values by which a product list can be narrowed, and how many products each leaves. */
export type FilterItem = {
  id: string;
  title: string;
  values?: { count?: number; title: string; value: string }[];
};

/** A page of a collection, or of what a keyword finds. */
export type LegacyProductIndex = {
  products: LegacyProduct[];
  /** Missing for a keyword's. */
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
  /** Searches by a service of their own tell these too. */
  keyword?: string;
  total?: number;
  refinements?: FilterItem[];
  selectedRefinements?: Record<string, string[]>;
};
