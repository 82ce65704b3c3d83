import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { createRefetchInput } from '@framework/app-builder/integrations/search/listingEntry';
import { findSelectedSort } from '@framework/app-builder/integrations/search/listingSelection';
import {
  type SearchProductIndexFacade,
  useSearch,
} from '@framework/app-builder/integrations/search/searchHooks';
import { getZoneId } from '@framework/app-builder/zones/shared/getZoneId';
import { useLoadedEntry } from '@framework/app-builder/zones/shared/useLoadedEntry';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import type { PropsWithChildren } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { createIndexInput, type IndexQuery } from './createIndexInput';

/** The tags of `ProductIndexZone`, the first version, so that expressions for that zone work here, too. */
const TAGS = ['ProductIndexZone', 'success'];

type ProductIndexIds = { instanceId?: string; productIndexId?: string };

/** Returns the value that expressions inside the zone can read. */
const describeIndex = ({ productIndex, selectedRefinements }: SearchProductIndexFacade) => {
  const { products, rawResponse, refinements, sortingOptions } = productIndex.payload ?? {};
  return {
    productIndex,
    products,
    rawResponse,
    refinements,
    selectedRefinements,
    selectedSort: findSelectedSort(sortingOptions),
    sortOptions: sortingOptions,
  };
};

function ProductIndexProvider({
  children,
  instanceId,
  productIndexId,
  query,
}: PropsWithChildren<ProductIndexIds & { query: IndexQuery }>) {
  const instance = useSearch().getSearchInstance(instanceId);
  const facade = instance?.getProductIndex(productIndexId);

  useLoadedEntry({
    id: productIndexId,
    // Without an id, the zone shows the first index, which another zone fetches.
    value: productIndexId ? facade?.productIndex : undefined,
    add: instance && productIndexId ? () => instance.addProductIndex(productIndexId) : undefined,
    fetch() {
      if (!facade) return;
      const { isChanged, productIndex, selectedRefinements: refinements, selectedSort: sortBy } = facade;
      // An index that has products is refetched with the current selection.
      if (productIndex.payload) facade.replace(createRefetchInput(facade));
      else facade.fetch(createIndexInput({ ...query, ...(isChanged && { refinements, sortBy }) }));
    },
  });
  return (
    <ZoneContent
      items={facade?.productIndex.payload?.products}
      status={facade?.productIndex.status ?? 'loading'}
      tags={TAGS}
      value={{ productIndexId, ...(facade && describeIndex(facade)) }}
    >
      {children}
    </ZoneContent>
  );
}

type Props = CommonProps & ProductIndexIds & IndexQuery & { productIndexDefaultId?: string };

/** Shows the products of a category from the search domain. */
function BaseProductIndexZone({
  children,
  instanceId,
  limit,
  nextCursor,
  page,
  productIndexDefaultId,
  productIndexId,
  refinements,
  sortBy,
  ...view
}: Props) {
  return (
    <AnchorView {...view}>
      <ProductIndexProvider
        instanceId={instanceId}
        productIndexId={getZoneId(productIndexId, productIndexDefaultId)}
        query={{ limit, nextCursor, page, refinements, sortBy }}
      >
        {children}
      </ProductIndexProvider>
    </AnchorView>
  );
}

export const ProductIndexZoneV2 = bindComponent(BaseProductIndexZone, {
  limit: 'number',
  page: 'number',
  productIndexDefaultId: 'text',
  productIndexId: 'text',
  nextCursor: 'text',
  sortBy: 'text',
  refinements: 'unknown',
});
