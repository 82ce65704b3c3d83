/** The arguments for a page of a product list. */
export type ProductQuery = {
  /** The collection's id. `handle` identifies a collection as well. */
  categoryId?: string;
  handle?: string;
  keyword?: string;
  limit?: number;
  page?: number;
  /** Cursors from an earlier response. */
  nextCursor?: string;
  prevCursor?: string;
  /** The selected values by refinement id. */
  refinements?: Record<string, string[]>;
  /** A sort key, with or without a direction: "PRICE DESC". */
  sortBy?: string;
};
