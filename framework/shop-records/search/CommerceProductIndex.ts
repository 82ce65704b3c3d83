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
