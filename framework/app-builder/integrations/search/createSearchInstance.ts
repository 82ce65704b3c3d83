import { type AsyncState, operation } from '@framework/app-builder/store/asyncState';
import { addRecord, field, type Records, type Stateful, update } from '@framework/app-builder/store/records';
import { createListing, createRefetchInput, type ListingEntry } from './createListing';
import type {
  FetchProductIndexInput,
  FetchProductResultsInput,
  ProductIndex,
  ProductResults,
  SearchImplementation,
  Suggestion,
} from './SearchImplementation';

type Suggestions = AsyncState<readonly Suggestion[]>;

type SearchBoxState = ListingEntry & {
  readonly searchTerm?: string;
  readonly brandSuggestions: Suggestions;
  readonly categorySuggestions: Suggestions;
  readonly productSuggestions: Suggestions;
  readonly querySuggestions: Suggestions;
  readonly searchResults: AsyncState<ProductResults | undefined>;
};
type ProductIndexState = ListingEntry & { readonly productIndex: AsyncState<ProductIndex | undefined> };

export type SearchBox = SearchBoxState & ReturnType<typeof createSearchBox>;
export type ProductIndexEntry = ProductIndexState & ReturnType<typeof createProductIndex>;

type InstanceState = {
  readonly searchComponents: Records<SearchBox>;
  readonly productIndices: Records<ProductIndexEntry>;
};

const NO_SUGGESTIONS: Suggestions = { status: 'idle', payload: [] };

/** Creates a search box, with its suggestions and results. */
function createSearchBox(source: SearchImplementation, componentId: string, box: Stateful<SearchBoxState>) {
  const initialState: SearchBoxState = {
    brandSuggestions: NO_SUGGESTIONS,
    categorySuggestions: NO_SUGGESTIONS,
    productSuggestions: NO_SUGGESTIONS,
    querySuggestions: NO_SUGGESTIONS,
    searchResults: { status: 'idle', payload: undefined },
  };
  const suggest = (
    suggestions: Stateful<Suggestions>,
    fetch: (term: string) => ReturnType<SearchImplementation['fetchBrandSuggestions']>,
  ) => {
    const load = operation(suggestions, {
      call: (term?: string) => (term ? fetch(term) : []),
      toPayload: (response) => [...new Map(response.map((each) => [String(each.id), each])).values()],
    });
    return {
      fetch(searchTerm?: string) {
        load(searchTerm);
        update(box, { searchTerm });
      },
      reset() {
        load.cancel();
        suggestions.setState(NO_SUGGESTIONS);
      },
    };
  };
  const brands = suggest(field(box, 'brandSuggestions'), (term) => source.fetchBrandSuggestions(term));
  const categories = suggest(field(box, 'categorySuggestions'), (term) =>
    source.fetchCategorySuggestions(term),
  );
  const products = suggest(field(box, 'productSuggestions'), (term) => source.fetchProductSuggestions(term));
  const queries = suggest(field(box, 'querySuggestions'), (term) => source.fetchQuerySuggestions(term));

  const fetchProductResults = (input: FetchProductResultsInput) => {
    results.load(input);
    update(box, { searchTerm: input.searchTerm });
  };
  const results = createListing({
    entry: box,
    listing: field(box, 'searchResults'),
    fetch: (input: FetchProductResultsInput) => source.fetchProductResults(input),
    refetch: () =>
      fetchProductResults({
        searchTerm: box.getState().lastInput?.searchTerm,
        ...createRefetchInput(box.getState()),
      }),
  });
  return {
    ...initialState,
    componentId,
    fetchBrandSuggestions: brands.fetch,
    fetchCategorySuggestions: categories.fetch,
    fetchProductSuggestions: products.fetch,
    fetchQuerySuggestions: queries.fetch,
    resetSuggestions() {
      for (const { reset } of [brands, categories, products, queries]) reset();
      update(box, { searchTerm: undefined });
    },
    fetchProductResults,
    loadMoreProductResults: results.loadMore,
    toggleRefinement: results.toggleRefinement,
    selectSortOption: results.selectSortOption,
  };
}

/** Creates the products of a category. */
function createProductIndex(
  source: SearchImplementation,
  productIndexId: string,
  index: Stateful<ProductIndexState>,
) {
  const initialState: ProductIndexState = { productIndex: { status: 'idle', payload: undefined } };
  const { load, loadMore, selectSortOption, toggleRefinement } = createListing({
    entry: index,
    listing: field(index, 'productIndex'),
    fetch: (input: FetchProductIndexInput) => source.fetchProductIndex(input),
    refetch: () =>
      load({
        id: index.getState().productIndex.payload?.id ?? productIndexId,
        ...createRefetchInput(index.getState()),
      }),
  });
  return {
    ...initialState,
    productIndexId,
    /** Adds the fetched products to those of the index. */
    fetch: (input: Partial<FetchProductIndexInput>) => loadMore({ ...input, id: productIndexId }),
    replace: (input: Partial<FetchProductIndexInput>) => load({ ...input, id: productIndexId }),
    selectSortOption,
    toggleRefinement,
  };
}

/** Creates the search boxes and product indexes that components of a page have requested. */
export function createSearchInstance(
  source: SearchImplementation,
  id: string,
  instance: Stateful<InstanceState>,
) {
  const initialState: InstanceState = { productIndices: new Map(), searchComponents: new Map() };
  return {
    ...initialState,
    id,
    addProductIndex: (productIndexId: string) =>
      addRecord(field(instance, 'productIndices'), productIndexId, (index) =>
        createProductIndex(source, productIndexId, index),
      ),
    addSearchComponent: (componentId: string) =>
      addRecord(field(instance, 'searchComponents'), componentId, (box) =>
        createSearchBox(source, componentId, box),
      ),
  };
}
