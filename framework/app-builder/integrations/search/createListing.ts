import { type AsyncState, loadInto, operation } from '@framework/app-builder/store/asyncState';
import { type Stateful, update } from '@framework/app-builder/store/records';
import { isObject } from '@framework/guards/isObject';
import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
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

/** Marks the sort order with which a listing was requested, unless its source has marked one. */
const markSort = (options?: readonly SortOption[], sortBy?: string) =>
  options && sortBy && !findSelectedSort(options) ? setSort(sortBy, options) : options;

/**
 * Fetches a listing, or its next page. Later pages reuse the first page's query, even if the selection has changed, and
 * the current cursor, unless the input has one.
 */
async function fetchListing<I extends ListingInput, L extends ProductListing>(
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
function appendProducts<L extends ProductListing>(response: L, current?: L): L {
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

type Options<I, L> = {
  /** The listing's filters and sort order. */
  entry: Stateful<ListingEntry>;
  listing: Stateful<AsyncState<L | undefined>>;
  /** Requests a page of the listing from the source. */
  fetch: (input: I) => L | Promise<L>;
  /** Fetches the listing from its start, with the current selection. */
  refetch: () => void;
};

/** Creates the functions that load, filter and sort a listing. Search results and product indexes share them. */
export function createListing<I extends ListingInput, L extends ProductListing>({
  entry,
  fetch,
  listing,
  refetch,
}: Options<I, L>) {
  const storeInput = (lastInput: I) =>
    update(entry, {
      lastInput,
      selectedRefinements: lastInput.refinements,
      selectedSort: lastInput.sortBy || undefined,
    });

  /** The source may have marked options that the shopper has not selected, such as its default order. */
  const adoptSelection = () => {
    const { refinements, sortingOptions } = listing.getState().payload ?? {};
    const { selectedRefinements, selectedSort } = entry.getState();
    update(entry, {
      selectedRefinements: { ...createSelectedRefinements(refinements), ...selectedRefinements },
      selectedSort: selectedSort ?? findSelectedSort(sortingOptions)?.id,
    });
  };

  const loadFirst = loadInto(listing, (input: I) => fetchListing(input, fetch), adoptSelection);
  const loadNext = operation(listing, {
    call: (input: I) => fetchListing(input, fetch, listing.getState().payload),
    toPayload: appendProducts<L>,
    isLoadingMore: true,
    onSuccess: adoptSelection,
  });

  /** Stores what the shopper has selected, and marks it in the visible listing. */
  function select(
    selection: ListingEntry,
    mark: (visible: L) => Partial<ProductListing>,
    willFetch?: boolean,
  ) {
    const { payload, ...state } = listing.getState();
    if (payload) listing.setState({ ...state, payload: { ...payload, ...mark(payload) } });
    update(entry, { ...selection, isChanged: true });
    if (willFetch && entry.getState().lastInput) refetch();
  }

  return {
    load(input: I) {
      storeInput(input);
      loadNext.cancel();
      loadFirst(input);
    },
    /** Adds the next page to the listing, or loads the first one. */
    loadMore(input: I) {
      if (!listing.getState().payload) storeInput(input);
      loadNext(input);
    },
    toggleRefinement: (input: SelectedRefinements, isSelected?: boolean, willFetch?: boolean) =>
      select(
        { selectedRefinements: toggleSelected(entry.getState().selectedRefinements, input, isSelected) },
        ({ refinements }) => ({
          refinements: refinements && toggleRefinement(refinements, input, isSelected),
        }),
        willFetch,
      ),
    selectSortOption: (selectedSort: string, willFetch?: boolean) =>
      select(
        { selectedSort },
        ({ sortingOptions }) => ({ sortingOptions: sortingOptions && setSort(selectedSort, sortingOptions) }),
        willFetch,
      ),
  };
}
