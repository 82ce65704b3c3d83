import type { MultiListing } from '@/commerce/products/queries/useMultiProductIndexQuery';

/** The shop's own sort order, which a collection has by default. */
const FEATURED = 'COLLECTION_DEFAULT';

/** The way to read the subcollections of a page: first a small piece for a quick start, then large ones. */
export const toMultiListing = (categoryIds: readonly string[], sortBy: string | undefined): MultiListing => ({
  categoryIds,
  initialPageSize: 60,
  pageSize: 150,
  // The same value as on a collection's own page, which then finds the products in the cache.
  sortBy: sortBy === FEATURED ? undefined : sortBy,
});
