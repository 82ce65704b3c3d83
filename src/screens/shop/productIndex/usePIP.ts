import type { SelectedRefinements } from '@framework/commerce-integration';
import { useEffect, useRef, useState } from 'react';
import { useShopifyCollectionsQuery } from '@/commerce/collections/collections';
import { fetchCustomerTags } from '@/commerce/customer-account/fetchCustomerTags';
import { multiProductIndexQuery } from '@/commerce/products/queries/useMultiProductIndexQuery';
import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { attempt } from '@/core/utilities/attempt';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { emptyPIPData, type PIPData } from './PIPDataContext';
import { toMultiListing } from './sections/toMultiListing';
import { useAwaitedAccess } from './useAwaitedAccess';
import { useProductList } from './useProductList';

type Options = {
  /** The collection's handle, or its id in either form. */
  categoryId: string | undefined;
  enabled?: boolean;
  /** The collection is kept for members, who may have been let in only just now. */
  isLoyalty?: boolean;
  pageSize?: number;
  /** Narrows the list, until the shopper does, to these types, which commas part. */
  productTypes?: string;
  staleTime?: number;
};

const toTypeFilter = (productTypes: string): SelectedRefinements => ({
  'filter.p.product_type': productTypes
    .split(',')
    .map((productType) => JSON.stringify({ productType: productType.trim() })),
});

/** An empty list of values narrows nothing. */
const dropEmpty = (refinements: SelectedRefinements = {}): SelectedRefinements =>
  Object.fromEntries(Object.entries(refinements).filter(([, values]) => values.length > 0));

const isIdList = g.array(g.string());

/** Everything that the page of a collection shows and does. */
export function usePIP({ categoryId, isLoyalty = false, productTypes, ...options }: Options): PIPData {
  const [chosen, updateRefinements] = useState<SelectedRefinements>();
  const [sortBy, updateSortBy] = useState<string>();
  const refinements = chosen ?? (productTypes ? toTypeFilter(productTypes) : undefined);
  const list = useProductList(useProductIndexQuery({ ...options, categoryId, refinements, sortBy }), {
    refetch: () => invalidateQueries(['shopify', 'product-index', categoryId]),
  });
  const { awaitsAccess = false, metafields } = list.productIndex ?? {};
  useAwaitedAccess(awaitsAccess);

  const subcollectionIds = parseJSON(metafields?.subcollections, isIdList, { ignoreError: true }) ?? [];
  const { data: subcollections, isLoading: productIndexSubcollectionsIsLoading } = useShopifyCollectionsQuery(
    { collectionIds: subcollectionIds, enabled: subcollectionIds.length > 0 },
  );

  const hasSections = !isLoyalty && !refinements && subcollectionIds.length > 0;
  useEffect(() => {
    // Their products are wanted next: that need not wait for what they are called.
    if (hasSections) attempt(multiProductIndexQuery(toMultiListing(subcollectionIds, sortBy)).fetch);
  }, [hasSections, sortBy, subcollectionIds]);

  useEffect(() => {
    if (isLoyalty && categoryId) attempt(() => fetchCustomerTags({ refetch: 'always' }));
  }, [categoryId, isLoyalty]);

  return {
    ...emptyPIPData,
    ...list,
    pipSectionListRef: useRef(null),
    productIndexSubcollections: subcollections ?? undefined,
    productIndexSubcollectionsIsLoading,
    // The shop would tell only of its own values, of which a typed price is none.
    refinements: dropEmpty(refinements),
    updateRefinements,
    updateSortBy,
  };
}
