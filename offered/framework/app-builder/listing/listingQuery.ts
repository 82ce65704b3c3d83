import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import type { ListingSource } from './ListingSource';
import type { ProductIndexRecord } from './ProductIndexRecord';

/** The visible listing, from which the queries for its next loads are created. */
type CurrentListing = {
  commerceData?: ProductIndexRecord;
  commerceDataSource?: ListingSource;
  productQuery?: ProductQuery;
};

/** Returns whether the shopper has selected any filter. */
export const isFiltered = ({ commerceData, commerceDataSource }: CurrentListing): boolean =>
  Object.keys(commerceData?.selectedRefinements ?? {}).length > (commerceDataSource?.minRefinements ?? 0);

/** Creates a changed query for the visible listing. A change to undefined removes the field's old value. */
export function newProductQuery(listing: CurrentListing, changes: ProductQuery): ProductQuery {
  const { selectedRefinements, selectedSortingOption } = listing.commerceData ?? {};
  return {
    ...listing.productQuery,
    ...(selectedSortingOption && { sortBy: selectedSortingOption }),
    ...(isFiltered(listing) && { refinements: selectedRefinements }),
    ...changes,
  };
}

/** Creates a query for another page of the visible listing. It contains only the cursor of that page. */
export function createPageQuery(listing: CurrentListing, page: number): ProductQuery {
  const { nextCursor, page: current = -1, prevCursor } = listing.commerceData ?? {};
  return newProductQuery(listing, {
    page,
    nextCursor: page > current ? nextCursor : undefined,
    prevCursor: page < current ? prevCursor : undefined,
  });
}
