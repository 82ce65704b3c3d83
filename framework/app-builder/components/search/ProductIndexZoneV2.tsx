import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { createRefetchInput } from '@framework/app-builder/integrations/search/createListing';
import type { ProductIndexEntry } from '@framework/app-builder/integrations/search/createSearchInstance';
import { findSelectedSort } from '@framework/app-builder/integrations/search/listingSelection';
import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { useLoadedEntry } from '@framework/app-builder/zones/shared/useLoadedEntry';
import { ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { isObject } from '@framework/guards/isObject';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

/** The page, filters and sort order of a product index that a zone or trigger requests. */
type IndexQuery = {
  /** The maximum number of products per page. Without it, or with 0, the source decides. */
  limit?: number;
  page?: number;
  nextCursor?: string;
  sortBy?: string;
  /** Lists of values by refinement id. Anything else is ignored. */
  refinements?: unknown;
};

const isTextList = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every((element) => typeof element === 'string');

const isRefinements = (value: unknown): value is Record<string, string[]> =>
  isObject(value) && Object.values(value).every(isTextList);

const createIndexInput = ({ limit, nextCursor, page, refinements, sortBy }: IndexQuery) => ({
  pageData: { limit: limit || undefined, nextCursor, page },
  refinements: isRefinements(refinements) ? refinements : undefined,
  sortBy,
});

type Props = CommonProps &
  IndexQuery & { instanceId?: string; productIndexDefaultId?: string; productIndexId?: string };

const propTypes = {
  limit: 'number',
  page: 'number',
  productIndexDefaultId: 'text',
  productIndexId: 'text',
  nextCursor: 'text',
  sortBy: 'text',
  refinements: 'unknown',
} as const;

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

export const ProductIndexZoneV2 = bindComponent(BaseProductIndexZone, propTypes);

/** Loads a further page of a product index, or reloads the index if no page is given. */
function BaseProductIndexTrigger({
  instanceId,
  limit,
  nextCursor,
  page,
  productIndexDefaultId,
  productIndexId,
  refinements,
  sortBy,
  ...area
}: Props) {
  const instance = useInstance('search', instanceId);
  const press = () => {
    const id = productIndexId || productIndexDefaultId;
    const productIndex = id ? findRecord(instance?.productIndices, id) : undefined;
    if (!productIndex) return;
    const query = {
      limit,
      refinements: isRefinements(refinements) ? refinements : productIndex.selectedRefinements,
      sortBy: sortBy || productIndex.selectedSort,
    };
    if (nextCursor || page !== undefined)
      productIndex.fetch(createIndexInput({ ...query, nextCursor, page }));
    else productIndex.replace(createIndexInput(query));
  };
  return <TriggerArea {...area} onPress={press} />;
}

export const ProductIndexTrigger = bindComponent(BaseProductIndexTrigger, propTypes);
