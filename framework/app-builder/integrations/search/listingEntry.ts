import type { Action, Metadata } from '@framework/app-builder/store/actions';
import { type Lens, withLens } from '@framework/app-builder/store/lenses';
import type { SelectedRefinements } from '@framework/commerce-integration/search/CommerceProductIndex';
import { isObject } from '@framework/guards/isObject';
import { type Behaviour, reduces } from '../kit/behaviour';
import { leadsTo } from '../kit/leadsTo';
import { actionsOf, type Recognisable } from '../kit/recordActions';
import {
  createSelectedRefinements,
  findSelectedSort,
  setSort,
  toggleRefinement,
  toggleSelected,
} from './listingChoices';
import type {
  FetchProductResultsInput,
  ListingInput,
  ProductListing,
  SortOption,
} from './SearchImplementation';

/**
 * The filters and the sort order of a listing: those that the page has asked for, until the shopper changes them. The
 * shop need not list them among its own choices. Search results and product indices have these in common.
 */
export type ListingEntry = {
  readonly selectedRefinements?: SelectedRefinements;
  readonly selectedSort?: string;
  /** Whether the shopper has changed them. */
  readonly isChanged?: boolean;
  /** The input of the newest request. Its response may not be visible yet. */
  readonly asked?: FetchProductResultsInput;
};

type Fetching = { readonly willFetch?: boolean };

/**
 * Makes the actions that filter and sort the listing of a record. Each kind of record has a prefix of its own for them.
 */
export const createListingActions = <R extends object>(idsOf: (record: R) => Metadata, prefix: string) => {
  const action = actionsOf(idsOf);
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

/** Makes the actions that follow on a changed selection. */
export const createListingSteps = (prefix: string) => {
  const step = actionsOf((ids: Metadata) => ids);
  return {
    setSelectedRefinements: step(`${prefix}:setSelectedRefinements`, (ids, willFetch?: boolean) => ({
      ...ids,
      willFetch,
    })),
    setSelectedSort: step(`${prefix}:setSelectedSort`, (ids, willFetch?: boolean) => ({ ...ids, willFetch })),
  };
};

/** Marks the sort order that a listing was asked for in, unless its source has marked one. */
const markSort = (options?: readonly SortOption[], sortBy?: string) =>
  options && sortBy && !findSelectedSort(options) ? setSort(sortBy, options) : options;

/**
 * Fetches a listing, or more of the listing on show. More is fetched with the query that the listing began with,
 * whatever the shopper has selected since, and from where it ends, though the page may know no cursor.
 */
export async function fetchListing<I extends ListingInput, L extends ProductListing>(
  input: I,
  fetch: (input: I) => L | Promise<L>,
  shown?: L,
): Promise<L> {
  if (shown?.pageData?.hasNextPage === false) return { ...shown, products: [] };
  const { pageData: asked, ...own } = input;
  const query = shown?.query ?? own;
  const pageData = shown ? { ...asked, nextCursor: asked?.nextCursor || shown.pageData?.nextCursor } : asked;
  const response = await fetch({ ...input, pageData, refinements: undefined, sortBy: undefined, ...query });
  return { ...response, sortingOptions: markSort(response.sortingOptions, query.sortBy), query };
}

const idOf = (product: unknown) => (isObject(product) && product.id) || product;

/** Puts the visible products before those of the response that are new. */
export function appendProducts<L extends ProductListing>(response: L, current?: L): L {
  if (!current) return response;
  // Another listing has taken the place of the one that the response continues.
  if (response.query !== current.query) return current;
  const { products, refinements = response.refinements, sortingOptions = response.sortingOptions } = current;
  const shown = new Set(products.map(idOf));
  const added = response.products.filter((product) => !shown.has(idOf(product)));
  return { ...response, products: [...products, ...added], refinements, sortingOptions };
}

/** Makes the input that fetches the listing asked for last from its beginning, with the current selection. */
export const createRefetchInput = ({ asked, selectedRefinements, selectedSort }: ListingEntry) => ({
  pageData: { limit: asked?.pageData?.limit },
  refinements: selectedRefinements,
  sortBy: selectedSort,
});

const select =
  <R extends ListingEntry>(asked: ListingInput) =>
  (record: R): R => ({
    ...record,
    asked,
    selectedRefinements: asked.refinements,
    selectedSort: asked.sortBy || undefined,
  });

export const listingBehaviours = <R extends ListingEntry>({
  actions,
  begin,
  continue: goOn,
  lens,
  refetch,
  succeeded,
  steps: { setSelectedRefinements, setSelectedSort },
}: {
  actions: {
    toggleRefinement: Recognisable<Fetching & { input: SelectedRefinements; isSelected?: boolean }>;
    selectSortOption: Recognisable<Fetching & { selectedSort: string }>;
  };
  steps: ReturnType<typeof createListingSteps>;
  lens: Lens<R, ProductListing>;
  /** The actions that ask for a listing: for its beginning, or for more of it, if there is any yet. */
  begin: Recognisable<{ input: ListingInput }>;
  continue: Recognisable<{ input: ListingInput }>;
  /** Recognises the action with the listing's response. */
  succeeded: Recognisable<unknown>;
  /** Makes the actions that fetch a record's listing again, if it was ever asked for. */
  refetch: (record: R) => readonly Action[];
}): readonly Behaviour<R>[] => {
  const fetchAgain = ({ willFetch }: Fetching, record: R) =>
    willFetch && record.asked ? refetch(record) : [];
  return [
    reduces(begin, ({ input }) => select<R>(input)),
    reduces(
      goOn,
      ({ input }) =>
        (record: R) =>
          lens.get(record) ? record : select<R>(input)(record),
    ),
    // The source may have marked choices that nobody has made, such as its own order.
    reduces(succeeded, () => (record: R): R => {
      const { refinements, sortingOptions } = lens.get(record) ?? {};
      return {
        ...record,
        selectedRefinements: { ...createSelectedRefinements(refinements), ...record.selectedRefinements },
        selectedSort: record.selectedSort ?? findSelectedSort(sortingOptions)?.id,
      };
    }),
    reduces(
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
    reduces(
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
    leadsTo(actions.toggleRefinement, ({ willFetch }, _record, ids) => [
      setSelectedRefinements.bind(ids).create(willFetch),
    ]),
    leadsTo(actions.selectSortOption, ({ willFetch }, _record, ids) => [
      setSelectedSort.bind(ids).create(willFetch),
    ]),
    leadsTo(setSelectedRefinements, fetchAgain),
    leadsTo(setSelectedSort, fetchAgain),
  ];
};
