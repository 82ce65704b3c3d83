/** What a page of a product list is asked with. */
export type ProductQuery = {
  /** A collection, by id or by handle. */
  categoryId?: string;
  handle?: string;
  keyword?: string;
  limit?: number;
  page?: number;
  /** Opaque texts from the page before. */
  nextCursor?: string;
  prevCursor?: string;
  /** The values chosen in each refinement, by the refinement's id. */
  refinements?: Record<string, string[]>;
  /** A sort key, alone or with a direction: "PRICE DESC". */
  sortBy?: string;
};
