import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';

export type SortOption = { readonly id: string; readonly isSelected?: boolean };

export type Refinement = {
  readonly id: string;
  readonly values?: readonly { readonly value: string; readonly isSelected?: boolean }[];
};

/** The page of a listing. The source determines the meaning of its number and cursor. */
type PageData = {
  readonly limit?: number;
  readonly page?: number;
  readonly nextCursor?: string;
  readonly hasNextPage?: boolean;
};

type ListingQuery = { readonly sortBy?: string; readonly refinements?: SelectedRefinements };
export type ListingInput = ListingQuery & { readonly pageData?: PageData };

/** A list of products that can be filtered, sorted and continued. Sources may add further fields. */
export type ProductListing = {
  readonly products: readonly unknown[];
  readonly sortingOptions?: readonly SortOption[];
  readonly refinements?: readonly Refinement[];
  readonly pageData?: PageData;
  readonly rawResponse?: unknown;
  /** The filters and sort order with which the listing was requested. The domain adds them. */
  readonly query?: ListingQuery;
};

export type ProductResults = ProductListing & { readonly searchTerm?: string };
export type ProductIndex = ProductListing & { readonly id: string };

export type FetchProductResultsInput = ListingInput & { readonly searchTerm?: string };
export type FetchProductIndexInput = ListingInput & { readonly id: string };

export type Suggestion = { readonly id: string | number };

type Suggestions = readonly Suggestion[];

/** The operations of a source that the search domain calls. */
export type SearchImplementation = {
  fetchBrandSuggestions(searchTerm: string): Suggestions | Promise<Suggestions>;
  fetchCategorySuggestions(searchTerm: string): Suggestions | Promise<Suggestions>;
  fetchProductSuggestions(searchTerm: string): Suggestions | Promise<Suggestions>;
  fetchQuerySuggestions(searchTerm: string): Suggestions | Promise<Suggestions>;
  fetchProductResults(input: FetchProductResultsInput): ProductResults | Promise<ProductResults>;
  fetchProductIndex(input: FetchProductIndexInput): ProductIndex | Promise<ProductIndex>;
};
