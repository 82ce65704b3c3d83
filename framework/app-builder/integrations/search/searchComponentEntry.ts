import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import type { RecordIds } from '@framework/app-builder/store/actions';
import { EMPTY_ENTITY_STATE, type EntityState } from '@framework/app-builder/store/entities';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import { type Behavior, reduceOn } from '../domain/behavior';
import { dispatchAfter } from '../domain/dispatchAfter';
import { toEntityState } from '../domain/entityStates';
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
import type {
  FetchProductResultsInput,
  ProductResults,
  SearchImplementation,
  Suggestion,
} from './SearchImplementation';

type ComponentArguments = { instanceId: string; componentId: string; instance: SearchImplementation };

const PREFIX = 'search:component';
const getIds = ({ componentId, instanceId }: ComponentArguments) => ({ componentId, instanceId });
const action = createActionFactory(getIds);

const suggest = (name: string) =>
  action(`${PREFIX}:${name}`, (component, searchTerm?: string) => ({ ...component, searchTerm }));

const suggestionActions = {
  fetchBrandSuggestions: suggest('fetchBrandSuggestions'),
  fetchCategorySuggestions: suggest('fetchCategorySuggestions'),
  fetchProductSuggestions: suggest('fetchProductSuggestions'),
  fetchQuerySuggestions: suggest('fetchQuerySuggestions'),
};

const actions = {
  ...suggestionActions,
  fetchProductResults: action(
    `${PREFIX}:fetchProductResults`,
    (component, searchTerm: string | undefined, input: FetchProductResultsInput) => ({
      ...component,
      searchTerm,
      input: { ...input, searchTerm: input.searchTerm ?? searchTerm },
    }),
  ),
  loadMoreProductResults: action(
    `${PREFIX}:loadMoreProductResults`,
    (component, input: FetchProductResultsInput) => ({ ...component, input }),
  ),
  resetSuggestions: action(`${PREFIX}:resetSuggestions`, (component) => component),
  resetResults: action(`${PREFIX}:resetResults`, (component) => component),
  ...createListingActions(getIds, PREFIX),
};

const setSearchTerm = createActionFactory((ids: RecordIds) => ids)(
  `${PREFIX}:setSearchTerm`,
  (ids, searchTerm?: string) => ({ ...ids, searchTerm }),
);

type Suggestions = AsyncState<EntityState<Suggestion>>;

/** A search box, with its suggestions and results. */
export type SearchComponentState = ListingEntry & {
  readonly componentId: string;
  readonly searchTerm?: string;
  readonly actionCreators: BoundActions<typeof actions>;
  readonly brandSuggestions: Suggestions;
  readonly categorySuggestions: Suggestions;
  readonly productSuggestions: Suggestions;
  readonly querySuggestions: Suggestions;
  readonly results: AsyncState<ProductResults | undefined>;
};

export const createInitialComponentState = (component: ComponentArguments): SearchComponentState => ({
  componentId: component.componentId,
  actionCreators: bindActions(actions, component),
  brandSuggestions: createIdleState(EMPTY_ENTITY_STATE),
  categorySuggestions: createIdleState(EMPTY_ENTITY_STATE),
  productSuggestions: createIdleState(EMPTY_ENTITY_STATE),
  querySuggestions: createIdleState(EMPTY_ENTITY_STATE),
  results: createIdleState(undefined),
});

const searchBoxLens = createLens<SearchComponentState>();

const suggestions = (
  [
    ['brandSuggestions', 'fetchBrandSuggestions'],
    ['categorySuggestions', 'fetchCategorySuggestions'],
    ['productSuggestions', 'fetchProductSuggestions'],
    ['querySuggestions', 'fetchQuerySuggestions'],
  ] as const
).map(([kind, fetch]) => ({
  fetch,
  value: asyncValue({ actionKey: `${PREFIX}:${kind}.async`, lens: searchBoxLens.extendWithPath(kind) }),
}));

const results = asyncValue({
  actionKey: `${PREFIX}:results.async`,
  lens: searchBoxLens.extendWithPath('results'),
});

/** Stores the term of each fetch as the term of the search box. */
const storeTerm = (
  { searchTerm }: { searchTerm?: string },
  _component: SearchComponentState,
  ids: RecordIds,
) => [setSearchTerm.bind(ids).create(searchTerm)];

export const searchComponentBehaviors: readonly Behavior<SearchComponentState>[] = [
  reduceOn(setSearchTerm, ({ searchTerm }) => (entry) => ({ ...entry, searchTerm })),
  ...suggestions.flatMap(({ fetch, value }) => [
    value.stateUpdates,
    dispatchAfter(actions[fetch], storeTerm),
    value.callOn({
      when: actions[fetch],
      call: ({ instance, searchTerm }) => (searchTerm ? instance[fetch](searchTerm) : []),
      toPayload: toEntityState,
    }),
  ]),
  dispatchAfter(actions.resetSuggestions, (_payload, _component, ids) => [
    ...suggestions.map(({ value }) => value.creatorsOf(ids).init.create(EMPTY_ENTITY_STATE)),
    setSearchTerm.bind(ids).create(),
  ]),

  results.stateUpdates,
  dispatchAfter(actions.fetchProductResults, storeTerm),
  results.fetchOn(actions.fetchProductResults, ({ input, instance }) =>
    fetchListing(input, (request) => instance.fetchProductResults(request)),
  ),
  results.callOn({
    when: actions.loadMoreProductResults,
    call: ({ input, instance }, current) =>
      fetchListing(input, (request) => instance.fetchProductResults(request), current),
    toPayload: appendProducts,
    isLoadingMore: true,
    canceledBy: actions.fetchProductResults,
  }),
  reduceOn(actions.resetResults, () => (entry) => ({ ...entry, lastInput: undefined })),
  dispatchAfter(actions.resetResults, (_payload, _component, ids) => [
    results.creatorsOf(ids).init.create(undefined),
    setSearchTerm.bind(ids).create(),
  ]),
  ...listingBehaviors({
    actions,
    fetchAction: actions.fetchProductResults,
    fetchMoreAction: actions.loadMoreProductResults,
    selectionActions: createSelectionActions(PREFIX),
    succeeded: results.succeeded,
    lens: searchBoxLens.extendWithPath('results', 'payload'),
    refetch: (entry: SearchComponentState) => {
      const searchTerm = entry.lastInput?.searchTerm;
      const input = { searchTerm, ...createRefetchInput(entry) };
      return [entry.actionCreators.fetchProductResults.create(searchTerm, input)];
    },
  }),
];
