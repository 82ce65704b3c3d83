import type { MultiListing } from '@/commerce/products/queries/useMultiProductIndexQuery';

/** The default sort order of collections. */
const FEATURED = 'COLLECTION_DEFAULT';

/** Returns the parameters to load a page's subcollections: a small first page for a quick start, then large ones. */
export const getSubcollectionsOptions = (
  categoryIds: readonly string[],
  sortBy: string | undefined,
): MultiListing => ({
  categoryIds,
  initialPageSize: 60,
  pageSize: 150,
  // The same value as on the subcollection's own page, which then finds the products in the cache.
  sortBy: sortBy === FEATURED ? undefined : sortBy,
});
