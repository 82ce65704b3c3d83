import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import type { Behavior } from '../domain/behavior';
import { type BoundActions, bindActions, createActionFactory } from '../domain/recordActions';
import {
  appendProducts,
  createListingActions,
  createRefetchInput,
  createSelectionActions,
  fetchListing,
  type ListingEntry,
  listingBehaviors,
} from './listingEntry';
import type { FetchProductIndexInput, ProductIndex, SearchImplementation } from './SearchImplementation';

type IndexArguments = { instanceId: string; productIndexId: string; instance: SearchImplementation };

const PREFIX = 'productIndex:data';
const getIds = ({ instanceId, productIndexId }: IndexArguments) => ({ instanceId, productIndexId });
const action = createActionFactory(getIds);

const actions = {
  /** Adds the fetched products to those of the index. */
  fetchProductIndex: action(`${PREFIX}:fetchProductIndex`, (index, input: FetchProductIndexInput) => ({
    ...index,
    input,
  })),
  replaceProductIndex: action(`${PREFIX}:replaceProductIndex`, (index, input: FetchProductIndexInput) => ({
    ...index,
    input,
  })),
  ...createListingActions(getIds, PREFIX),
};

/** The products of a category that a component has requested. */
export type SearchProductIndexState = ListingEntry & {
  readonly productIndexId: string;
  readonly actionCreators: BoundActions<typeof actions>;
  readonly productIndex: AsyncState<ProductIndex | undefined>;
};

export const createInitialProductIndexState = (index: IndexArguments): SearchProductIndexState => ({
  productIndexId: index.productIndexId,
  actionCreators: bindActions(actions, index),
  productIndex: createIdleState(undefined),
});

const lens = createLens<SearchProductIndexState>().extendWithPath('productIndex');
const productIndex = asyncValue({ actionKey: `${PREFIX}:productIndex.async`, lens });

type FetchPayload = IndexArguments & { input: FetchProductIndexInput };

const fetch = ({ input, instance }: FetchPayload, current?: ProductIndex) =>
  fetchListing(input, (request) => instance.fetchProductIndex(request), current);

export const productIndexBehaviors: readonly Behavior<SearchProductIndexState>[] = [
  productIndex.stateUpdates,
  productIndex.callOn({
    when: actions.fetchProductIndex,
    call: fetch,
    toPayload: appendProducts,
    isLoadingMore: true,
    canceledBy: actions.replaceProductIndex,
  }),
  productIndex.fetchOn(actions.replaceProductIndex, (request) => fetch(request)),
  ...listingBehaviors({
    actions,
    fetchAction: actions.replaceProductIndex,
    fetchMoreAction: actions.fetchProductIndex,
    selectionActions: createSelectionActions(PREFIX),
    succeeded: productIndex.succeeded,
    lens: lens.extendWithPath('payload'),
    refetch: (entry: SearchProductIndexState) => {
      const id = entry.productIndex.payload?.id ?? entry.productIndexId;
      const input = { id, ...createRefetchInput(entry) };
      return [entry.actionCreators.replaceProductIndex.create(input)];
    },
  }),
];
