import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { ListingSource, ProductIndexRecord } from './ProductIndexRecord';

type Shown = {
  commerceData?: ProductIndexRecord;
  commerceDataSource?: ListingSource;
  productQuery?: ProductQuery;
};

/** Whether the shopper has chosen any filter. */
export const isFiltered = ({ commerceData, commerceDataSource }: Shown): boolean =>
  Object.keys(commerceData?.selectedRefinements ?? {}).length > (commerceDataSource?.minRefinements ?? 0);

/** Asks for what is shown, with changes. One that is there without a value clears what it is for. */
export function newProductQuery(shown: Shown, changes: ProductQuery): ProductQuery {
  const { selectedRefinements, selectedSortingOption } = shown.commerceData ?? {};
  return {
    ...shown.productQuery,
    ...(selectedSortingOption && { sortBy: selectedSortingOption }),
    ...(isFiltered(shown) && { refinements: selectedRefinements }),
    ...changes,
  };
}

/** Asks for another page of what is shown. Of the cursors only the one that leads there may be in it. */
export function createPageQuery(shown: Shown, page: number): ProductQuery {
  const { nextCursor, page: current = -1, prevCursor } = shown.commerceData ?? {};
  return newProductQuery(shown, {
    page,
    nextCursor: page > current ? nextCursor : undefined,
    prevCursor: page < current ? prevCursor : undefined,
  });
}
