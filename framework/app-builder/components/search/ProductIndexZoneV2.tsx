import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { findRecord } from '@framework/app-builder/integrations/records';
import { createRefetchInput } from '@framework/app-builder/integrations/search/createListing';
import type { ProductIndexEntry } from '@framework/app-builder/integrations/search/createSearchInstance';
import { findSelectedSort } from '@framework/app-builder/integrations/search/listingSelection';
import { useInstance } from '@framework/app-builder/store/hooks';
import { useLoadedEntry } from '@framework/app-builder/zones/shared/useLoadedEntry';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { createIndexInput, type IndexQuery } from './createIndexInput';

/** The tags of `ProductIndexZone`, the first version, so that expressions for that zone work here, too. */
const TAGS = ['ProductIndexZone', 'success'];

/** Returns the value that expressions inside the zone can read. */
const describeIndex = ({ productIndex, selectedRefinements }: ProductIndexEntry) => {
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

type Props = CommonProps &
  IndexQuery & { instanceId?: string; productIndexDefaultId?: string; productIndexId?: string };

/** Shows the products of a category from the search domain. */
function BaseProductIndexZone({
  children,
  instanceId,
  limit,
  nextCursor,
  page,
  productIndexDefaultId,
  productIndexId: ownId,
  refinements: initialRefinements,
  sortBy: initialSort,
  ...view
}: Props) {
  const productIndexId = ownId || productIndexDefaultId;
  const instance = useInstance('search', instanceId);
  const index = findRecord(instance?.productIndices, productIndexId);

  useLoadedEntry({
    id: productIndexId,
    // Without an id, the zone shows the first index, which another zone fetches.
    value: productIndexId ? index?.productIndex : undefined,
    add: instance && productIndexId ? () => instance.addProductIndex(productIndexId) : undefined,
    fetch() {
      if (!index) return;
      const { isChanged, productIndex, selectedRefinements, selectedSort } = index;
      // An index that has products is refetched with the current selection.
      if (productIndex.payload) index.replace(createRefetchInput(index));
      else {
        const refinements = isChanged ? selectedRefinements : initialRefinements;
        const sortBy = isChanged ? selectedSort : initialSort;
        index.fetch(createIndexInput({ limit, nextCursor, page, refinements, sortBy }));
      }
    },
  });
  return (
    <AnchorView {...view}>
      <ZoneContent
        items={index?.productIndex.payload?.products}
        status={index?.productIndex.status ?? 'loading'}
        tags={TAGS}
        value={{ productIndexId, ...(index && describeIndex(index)) }}
      >
        {children}
      </ZoneContent>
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
