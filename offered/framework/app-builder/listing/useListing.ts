import type { ProductQuery, SortingOption } from '@framework/shop-records/legacyRecords';
import type { ProductIndexGridProps } from '@offered/framework/app-builder/listing/ProductIndexGridProps';
import type { Selection } from '@offered/framework/ui-kit/FilterList/selection';
import { useState } from 'react';
import { createPageQuery, newProductQuery } from './listingQuery';
import type { ProductIndexRecord } from './ProductIndexRecord';
import { getFirstPage } from './pages';
import { splitSelection } from './sortItem';
import { useListingLoader } from './useListingLoader';

export const DEFAULT_SORT = 'default';

/** Resets a query to its first page, even if the listing was opened at a later one. */
const FIRST_PAGE = { nextCursor: undefined, page: undefined, prevCursor: undefined };

async function fetchListing(
  { commerceDataSource, fetchProducts }: ProductIndexGridProps,
  query: ProductQuery,
): Promise<ProductIndexRecord> {
  if (fetchProducts) return fetchProducts(query);
  if (commerceDataSource) return commerceDataSource.fetchProductIndex(query);
  throw new Error(
    'TKProductIndex: [props.fetchProducts] or [props.commerceDataSource.fetchProductIndex] is required',
  );
}

/** Returns the shopper's actions on a product listing. The component that renders the listing stores its products. */
export function useListing(props: ProductIndexGridProps) {
  const { commerceData, commerceLoadData, commerceProviderLoadMore, filterInBackground, productQuery } =
    props;
  const [modal, setModal] = useState<'filter' | 'sort'>();
  const { loadPage, reload, state } = useListingLoader((record) => commerceLoadData?.(record));
  const closeModal = () => setModal(undefined);

  const reloadByQuery = (changes: ProductQuery) =>
    reload(() => fetchListing(props, newProductQuery(props, { ...FIRST_PAGE, ...changes })));

  const fetchPage = (page: number) => {
    if (commerceProviderLoadMore) loadPage(() => commerceProviderLoadMore(createPageQuery(props, page)));
  };

  return {
    state,
    modal,
    closeModal,
    showFilterModal: () => setModal('filter'),
    showSortModal: () => setModal('sort'),
    loadMore: () => commerceData && fetchPage((commerceData.page || 1) + 1),
    loadPrev: () => commerceData && fetchPage(getFirstPage(commerceData) - 1),

    handleFilterApply(selection: Selection, options?: { isButtonPress?: boolean }) {
      if (!filterInBackground || options?.isButtonPress) closeModal();
      // Each selection was already applied when it was made.
      if (filterInBackground && options?.isButtonPress) return;
      const { refinements, sortBy } = splitSelection(selection);
      if (props.handleFilterApply) props.handleFilterApply(refinements, options);
      else
        reloadByQuery({
          ...(Object.keys(refinements).length > 0 && { refinements }),
          ...(sortBy && { sortBy }),
        });
    },

    handleFilterReset() {
      if (!filterInBackground) closeModal();
      if (props.handleFilterReset) return props.handleFilterReset();
      const query = { ...productQuery, ...FIRST_PAGE, refinements: undefined, sortBy: undefined };
      reload(() => fetchListing(props, query), closeModal);
    },

    handleSortChange({ id }: SortingOption) {
      closeModal();
      if (props.handleSortChange) props.handleSortChange(id);
      else reloadByQuery({ sortBy: id === DEFAULT_SORT ? undefined : id });
    },
  };
}

export type Listing = ReturnType<typeof useListing>;
