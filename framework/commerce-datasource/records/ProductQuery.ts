/** The arguments for a page of a product list. */
export type ProductQuery = {
  /** The collection's id. `handle` names a collection as well. */
  categoryId?: string;
  handle?: string;
  keyword?: string;
  limit?: number;
  page?: number;
  /** Cursors from the previous page. */
  nextCursor?: string;
  prevCursor?: string;
  /** The selected values by the id of their refinement. */
  refinements?: Record<string, string[]>;
  /** A sort key, with or without a direction: "PRICE DESC". */
  sortBy?: string;
};
