import type { SelectedRefinements } from '@framework/commerce-integration';
import { use, useEffect, useRef, useState } from 'react';
import { useShopifyCollectionsQuery } from '@/commerce/collections/collections';
import { customerTagsQuery, fetchCustomerTags } from '@/commerce/customer-account/fetchCustomerTags';
import { multiProductIndexQuery } from '@/commerce/products/queries/useMultiProductIndexQuery';
import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { isTextList } from '@/core/guards/flat';
import { parseJSON } from '@/core/guards/validate';
import { queryClient } from '@/core/query/queryClient';
import { isInFront, ScreenVisibleContext } from '@/core/query/resume';
import { attempt } from '@/core/utilities/attempt';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { emptyPIPData, type PIPData } from './PIPDataContext';
import { toMultiListing } from './sections/toMultiListing';
import { useProductList } from './useProductList';

/** How often the customer's tags are read while they are awaited. */
const INTERVAL_MS = 5 * ONE_SECOND_IN_MS;

type Options = {
  /** The collection's handle, or its id in either form. */
  categoryId: string | undefined;
  enabled?: boolean;
  /** The collection is for members only. The customer's tags are read again, since they may have just opened it. */
  isLoyalty?: boolean;
  pageSize?: number;
  /** Product types, separated by commas. The list is limited to them until the shopper chooses filters. */
  productTypes?: string;
  staleTime?: number;
};

const toTypeFilter = (productTypes: string): SelectedRefinements => ({
  'filter.p.product_type': productTypes
    .split(',')
    .map((productType) => JSON.stringify({ productType: productType.trim() })),
});

/** Reads a collection, and returns the data and the actions of its page. */
export function usePIP({ categoryId, isLoyalty = false, productTypes, ...options }: Options): PIPData {
  const [selected, updateRefinements] = useState<SelectedRefinements>();
  const [sortBy, updateSortBy] = useState<string>();
  const pipSectionListRef = useRef(null);
  const refinements = selected ?? (productTypes ? toTypeFilter(productTypes) : undefined);
  const list = useProductList(useProductIndexQuery({ ...options, categoryId, refinements, sortBy }), {
    refetch: () => invalidateQueries(['shopify', 'product-index', categoryId]),
  });
  const isAwaited = list.productIndex?.awaitsAccess;
  const isVisible = use(ScreenVisibleContext);
  useEffect(() => {
    if (!isAwaited) return;
    // The customer's tags may be about to open the collection, and lists of products follow them.
    const filter = { queryKey: customerTagsQuery().queryKey };
    const read = () =>
      isVisible() && isInFront() && queryClient.refetchQueries(filter, { cancelRefetch: false });
    const timer = setInterval(read, INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isAwaited, isVisible]);

  const { subcollections: ids } = list.productIndex?.metafields ?? {};
  const subcollectionIds = parseJSON(ids, isTextList, { ignoreError: true }) ?? [];
  const { data: subcollections, isLoading: productIndexSubcollectionsIsLoading } = useShopifyCollectionsQuery(
    { collectionIds: subcollectionIds, enabled: subcollectionIds.length > 0 },
  );

  const hasSections = !isLoyalty && !refinements && subcollectionIds.length > 0;
  useEffect(() => {
    // The products of the subcollections are read without waiting for the subcollections' titles.
    if (hasSections) void multiProductIndexQuery(toMultiListing(subcollectionIds, sortBy)).prefetch();
  }, [hasSections, sortBy, subcollectionIds]);

  useEffect(() => {
    if (isLoyalty && categoryId) attempt(() => fetchCustomerTags({ refetch: 'force' }));
  }, [categoryId, isLoyalty]);

  return {
    ...emptyPIPData,
    ...list,
    pipSectionListRef,
    productIndexSubcollections: subcollections ?? undefined,
    productIndexSubcollectionsIsLoading,
    // Not from the shop's response, which marks only values of its own, and no typed price.
    refinements: refinements ?? {},
    updateRefinements,
    updateSortBy,
  };
}
