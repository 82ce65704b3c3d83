import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../kit/asyncValue';
import type { Behaviour } from '../kit/behaviour';
import { actionsOf, type BoundActions, bindActions } from '../kit/recordActions';
import {
  appendProducts,
  createListingActions,
  createListingSteps,
  createRefetchInput,
  fetchListing,
  type ListingEntry,
  listingBehaviours,
} from './listingEntry';
import type { FetchProductIndexInput, ProductIndex, SearchImplementation } from './SearchImplementation';

type IndexArguments = { instanceId: string; productIndexId: string; instance: SearchImplementation };

const PREFIX = 'productIndex:data';
const idsOf = ({ instanceId, productIndexId }: IndexArguments) => ({ instanceId, productIndexId });
const action = actionsOf(idsOf);

const actions = {
  /** Adds the fetched products to those that the index has. */
  fetchProductIndex: action(`${PREFIX}:fetchProductIndex`, (index, input: FetchProductIndexInput) => ({
    ...index,
    input,
  })),
  replaceProductIndex: action(`${PREFIX}:replaceProductIndex`, (index, input: FetchProductIndexInput) => ({
    ...index,
    input,
  })),
  ...createListingActions(idsOf, PREFIX),
};

/** The products of a category that a component has asked for. */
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

type Asked = IndexArguments & { input: FetchProductIndexInput };

const fetch = ({ input, instance }: Asked, shown?: ProductIndex) =>
  fetchListing(input, (asked) => instance.fetchProductIndex(asked), shown);

export const productIndexBehaviours: readonly Behaviour<SearchProductIndexState>[] = [
  productIndex.reported,
  productIndex.answers({
    when: actions.fetchProductIndex,
    call: fetch,
    toPayload: appendProducts,
    isLoadingMore: true,
    droppedBy: actions.replaceProductIndex,
  }),
  productIndex.fetches(actions.replaceProductIndex, (asked) => fetch(asked)),
  ...listingBehaviours({
    actions,
    begin: actions.replaceProductIndex,
    continue: actions.fetchProductIndex,
    steps: createListingSteps(PREFIX),
    succeeded: productIndex.succeeded,
    lens: lens.extendWithPath('payload'),
    refetch: (entry: SearchProductIndexState) => {
      const id = entry.productIndex.payload?.id ?? entry.productIndexId;
      const input = { id, ...createRefetchInput(entry) };
      return [entry.actionCreators.replaceProductIndex.create(input)];
    },
  }),
];
