import type {
  ListingSource,
  ProductIndexRecord,
} from '@framework/app-builder/components/listing/ProductIndexRecord';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';

/** The listing on show, from which the queries for its next loads are made. */
type Shown = {
  commerceData?: ProductIndexRecord;
  commerceDataSource?: ListingSource;
  productQuery?: ProductQuery;
};

/** Whether the shopper has selected any filter. */
export const isFiltered = ({ commerceData, commerceDataSource }: Shown): boolean =>
  Object.keys(commerceData?.selectedRefinements ?? {}).length > (commerceDataSource?.minRefinements ?? 0);

/** Makes a query for the listing on show, with changes. A change without a value removes the field's old value. */
export function newProductQuery(shown: Shown, changes: ProductQuery): ProductQuery {
  const { selectedRefinements, selectedSortingOption } = shown.commerceData ?? {};
  return {
    ...shown.productQuery,
    ...(selectedSortingOption && { sortBy: selectedSortingOption }),
    ...(isFiltered(shown) && { refinements: selectedRefinements }),
    ...changes,
  };
}

/** Makes a query for another page of the listing on show. It has no cursor but the one that leads to that page. */
export function createPageQuery(shown: Shown, page: number): ProductQuery {
  const { nextCursor, page: current = -1, prevCursor } = shown.commerceData ?? {};
  return newProductQuery(shown, {
    page,
    nextCursor: page > current ? nextCursor : undefined,
    prevCursor: page < current ? prevCursor : undefined,
  });
}
