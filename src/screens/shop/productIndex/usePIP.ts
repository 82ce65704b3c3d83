import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { use, useEffect, useState } from 'react';
import { collectionsQuery } from '@/commerce/collections/collections';
import { customerTagsQuery, fetchCustomerTags } from '@/commerce/customer-account/fetchCustomerTags';
import { multiProductIndexQuery } from '@/commerce/products/queries/useMultiProductIndexQuery';
import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { queryClient } from '@/core/query/queryClient';
import { isAppFocused, ScreenVisibleContext } from '@/core/query/resume';
import { attempt } from '@/core/utilities/attempt';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import type { PIPData } from './PIPDataContext';
import { getSubcollectionsOptions } from './sections/getSubcollectionsOptions';
import { useProductList } from './useProductList';

/** The polling interval for the customer's tags while they wait for access. */
const POLL_INTERVAL_MS = 5 * ONE_SECOND_IN_MS;

type Options = {
  /** The collection's handle, or its id in either format. */
  categoryId: string | undefined;
  /** Whether the collection is for members only. Refetches the customer's tags, which may have just been updated. */
  isLoyalty?: boolean;
  /** Product types, separated by commas. They apply until the shopper selects filters. */
  productTypes?: string;
};

const toProductTypeFilter = (productTypes: string): SelectedRefinements => ({
  'filter.p.product_type': productTypes
    .split(',')
    .map((productType) => JSON.stringify({ productType: productType.trim() })),
});

/** Loads a collection, and returns the data and actions of its page. */
export function usePIP({ categoryId, isLoyalty = false, productTypes }: Options): PIPData {
  const [selected, updateRefinements] = useState<SelectedRefinements>();
  const [sortBy, updateSortBy] = useState<string>();
  const refinements = selected ?? (productTypes ? toProductTypeFilter(productTypes) : undefined);
  const list = useProductList(useProductIndexQuery({ categoryId, refinements, sortBy }), {
    refetch: () => invalidateQueries(['shopify', 'product-index', categoryId]),
  });
  const isAwaitingAccess = list.productIndex?.lacksAccess;
  const isVisible = use(ScreenVisibleContext);
  useEffect(() => {
    if (!isAwaitingAccess) return;
    // The customer's tags may soon give access to the collection. When they change, product lists reload.
    const filter = { queryKey: customerTagsQuery().queryKey };
    const refetchTags = () =>
      isVisible() && isAppFocused() && queryClient.refetchQueries(filter, { cancelRefetch: false });
    const timer = setInterval(refetchTags, POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isAwaitingAccess, isVisible]);

  const { subcollections: idsAsJson } = list.productIndex?.metafields ?? {};
  const subcollectionIds = parseJSON(idsAsJson, isStringArray, { ignoreError: true }) ?? [];
  const {
    data: subcollections,
    isError: haveSubcollectionsFailed,
    isLoading: areSubcollectionsLoading,
  } = useDefinedQuery(collectionsQuery(subcollectionIds), { enabled: subcollectionIds.length > 0 });
  // A collection may only have the products of its subcollections.
  const isIncomplete = haveSubcollectionsFailed && !subcollections && !list.productIndex?.products.length;

  const hasSections = !isLoyalty && !refinements && subcollectionIds.length > 0;
  useEffect(() => {
    // Loads the subcollections' products in parallel with their titles.
    if (hasSections)
      void multiProductIndexQuery(getSubcollectionsOptions(subcollectionIds, sortBy)).prefetch();
  }, [hasSections, sortBy, subcollectionIds]);

  useEffect(() => {
    if (isLoyalty && categoryId) attempt(() => fetchCustomerTags({ refetch: 'force' }));
  }, [categoryId, isLoyalty]);

  return {
    ...list,
    productIndexIsLoading: list.productIndexIsLoading || areSubcollectionsLoading,
    productIndexHasFailed: list.productIndexHasFailed || isIncomplete,
    productIndexSubcollections: subcollections ?? undefined,
    // Not taken from the shop's response, whose list of filter values lacks a price that the shopper has typed.
    refinements: refinements ?? {},
    updateRefinements,
    updateSortBy,
  };
}
