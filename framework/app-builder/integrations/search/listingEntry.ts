import type { Action, RecordIds } from '@framework/app-builder/store/actions';
import { type Lens, withLens } from '@framework/app-builder/store/lenses';
import type { SelectedRefinements } from '@framework/commerce-integration/search/CommerceProductIndex';
import { isObject } from '@framework/guards/isObject';
import { type Behavior, reduceOn } from '../domain/behavior';
import { dispatchAfter } from '../domain/dispatchAfter';
import { type ActionMatcher, createActionFactory } from '../domain/recordActions';
import {
  createSelectedRefinements,
  findSelectedSort,
  setSort,
  toggleRefinement,
  toggleSelected,
} from './listingSelection';
import type {
  FetchProductResultsInput,
  ListingInput,
  ProductListing,
  SortOption,
} from './SearchImplementation';

/**
 * The filters and sort order of a listing: those that the page has set, until the shopper changes them. They may be
 * missing from the shop's own options. Search results and product indexes share this state.
 */
export type ListingEntry = {
  readonly selectedRefinements?: SelectedRefinements;
  readonly selectedSort?: string;
  /** Whether the shopper has changed the filters or the sort order. */
  readonly isChanged?: boolean;
  /** The input of the newest request. Its response may not be visible yet. */
  readonly lastInput?: FetchProductResultsInput;
};

type Fetching = { readonly willFetch?: boolean };

/**
 * Creates the actions that filter and sort the listing of a record. Each kind of record has its own prefix for them.
 */
export const createListingActions = <R extends object>(getIds: (record: R) => RecordIds, prefix: string) => {
  const action = createActionFactory(getIds);
  return {
    toggleRefinement: action(
      `${prefix}:toggleRefinement`,
      (record, input: SelectedRefinements, isSelected?: boolean, willFetch?: boolean) => ({
        ...record,
        input,
        isSelected,
        willFetch,
      }),
    ),
    selectSortOption: action(
      `${prefix}:selectSortOption`,
      (record, selectedSort: string, willFetch?: boolean) => ({ ...record, selectedSort, willFetch }),
    ),
  };
};

/** Creates the actions that follow a changed selection. */
export const createSelectionActions = (prefix: string) => {
  const action = createActionFactory((ids: RecordIds) => ids);
  return {
    setSelectedRefinements: action(`${prefix}:setSelectedRefinements`, (ids, willFetch?: boolean) => ({
      ...ids,
      willFetch,
    })),
    setSelectedSort: action(`${prefix}:setSelectedSort`, (ids, willFetch?: boolean) => ({
      ...ids,
      willFetch,
    })),
  };
};

/** Marks the sort order with which a listing was requested, unless its source has marked one. */
const markSort = (options?: readonly SortOption[], sortBy?: string) =>
  options && sortBy && !findSelectedSort(options) ? setSort(sortBy, options) : options;

/**
 * Fetches a listing, or its next page. Later pages reuse the first page's query, even if the selection has changed, and
 * the current cursor, unless the input has one.
 */
export async function fetchListing<I extends ListingInput, L extends ProductListing>(
  input: I,
  fetch: (input: I) => L | Promise<L>,
  current?: L,
): Promise<L> {
  if (current?.pageData?.hasNextPage === false) return { ...current, products: [] };
  const { pageData: requested, ...initialQuery } = input;
  const query = current?.query ?? initialQuery;
  const pageData = current
    ? { ...requested, nextCursor: requested?.nextCursor || current.pageData?.nextCursor }
    : requested;
  const response = await fetch({ ...input, pageData, refinements: undefined, sortBy: undefined, ...query });
  return { ...response, sortingOptions: markSort(response.sortingOptions, query.sortBy), query };
}

const getId = (product: unknown) => (isObject(product) && product.id) || product;

/** Adds the new products of the response after the visible ones. */
export function appendProducts<L extends ProductListing>(response: L, current?: L): L {
  if (!current) return response;
  // Another listing has replaced the one that the response continues.
  if (response.query !== current.query) return current;
  const { products, refinements = response.refinements, sortingOptions = response.sortingOptions } = current;
  const currentIds = new Set(products.map(getId));
  const added = response.products.filter((product) => !currentIds.has(getId(product)));
  return { ...response, products: [...products, ...added], refinements, sortingOptions };
}

/** Creates the input that fetches the last requested listing from its start, with the current selection. */
export const createRefetchInput = ({ lastInput, selectedRefinements, selectedSort }: ListingEntry) => ({
  pageData: { limit: lastInput?.pageData?.limit },
  refinements: selectedRefinements,
  sortBy: selectedSort,
});

const storeInput =
  <R extends ListingEntry>(lastInput: ListingInput) =>
  (record: R): R => ({
    ...record,
    lastInput,
    selectedRefinements: lastInput.refinements,
    selectedSort: lastInput.sortBy || undefined,
  });

type ListingBehaviorOptions<R> = {
  actions: {
    toggleRefinement: ActionMatcher<Fetching & { input: SelectedRefinements; isSelected?: boolean }>;
    selectSortOption: ActionMatcher<Fetching & { selectedSort: string }>;
  };
  selectionActions: ReturnType<typeof createSelectionActions>;
  lens: Lens<R, ProductListing>;
  /** Matches the action that fetches a listing from its start. */
  fetchAction: ActionMatcher<{ input: ListingInput }>;
  /** Matches the action that fetches more of the listing, or its start if it has not been fetched yet. */
  fetchMoreAction: ActionMatcher<{ input: ListingInput }>;
  /** Matches the action with the listing's response. */
  succeeded: ActionMatcher<unknown>;
  /** Creates the actions that refetch a record's listing, if it was ever requested. */
  refetch: (record: R) => readonly Action[];
};

/** Returns the behaviors that filter, sort and refetch the listing of a record. */
export const listingBehaviors = <R extends ListingEntry>({
  actions,
  fetchAction: fetchMatcher,
  fetchMoreAction: fetchMoreMatcher,
  lens,
  refetch,
  succeeded,
  selectionActions: { setSelectedRefinements, setSelectedSort },
}: ListingBehaviorOptions<R>): readonly Behavior<R>[] => {
  const fetchAgain = ({ willFetch }: Fetching, record: R) =>
    willFetch && record.lastInput ? refetch(record) : [];
  return [
    reduceOn(fetchMatcher, ({ input }) => storeInput<R>(input)),
    reduceOn(
      fetchMoreMatcher,
      ({ input }) =>
        (record: R) =>
          lens.get(record) ? record : storeInput<R>(input)(record),
    ),
    // The source may have marked options that the shopper has not selected, such as its default order.
    reduceOn(succeeded, () => (record: R): R => {
      const { refinements, sortingOptions } = lens.get(record) ?? {};
      return {
        ...record,
        selectedRefinements: { ...createSelectedRefinements(refinements), ...record.selectedRefinements },
        selectedSort: record.selectedSort ?? findSelectedSort(sortingOptions)?.id,
      };
    }),
    reduceOn(
      actions.toggleRefinement,
      ({ input, isSelected }) =>
        (record: R): R => ({
          ...withLens(lens.extendWithPath('refinements'))((refinements) =>
            toggleRefinement(refinements, input, isSelected),
          )(record),
          isChanged: true,
          selectedRefinements: toggleSelected(record.selectedRefinements, input, isSelected),
        }),
    ),
    reduceOn(
      actions.selectSortOption,
      ({ selectedSort }) =>
        (record: R): R => ({
          ...withLens(lens.extendWithPath('sortingOptions'))((options) => setSort(selectedSort, options))(
            record,
          ),
          isChanged: true,
          selectedSort,
        }),
    ),
    dispatchAfter(actions.toggleRefinement, ({ willFetch }, _record, ids) => [
      setSelectedRefinements.bind(ids).create(willFetch),
    ]),
    dispatchAfter(actions.selectSortOption, ({ willFetch }, _record, ids) => [
      setSelectedSort.bind(ids).create(willFetch),
    ]),
    dispatchAfter(setSelectedRefinements, fetchAgain),
    dispatchAfter(setSelectedSort, fetchAgain),
  ];
};
