import type { MultiListing } from '@/commerce/products/queries/useMultiProductIndexQuery';

/** The order that a collection has by itself. */
const FEATURED = 'COLLECTION_DEFAULT';

/** How the collections below a page are read: the first screens soon, the rest in large pieces. */
export const toMultiListing = (categoryIds: readonly string[], sortBy: string | undefined): MultiListing => ({
  categoryIds,
  initialPageSize: 60,
  pageSize: 150,
  // As a collection's own page asks for it, which then finds it read.
  sortBy: sortBy === FEATURED ? undefined : sortBy,
});
