import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { type EntityState, selectAllEntities } from '@framework/app-builder/store/entities';
import { facadeGetter, useFacade } from '../domain/domainHooks';
import { type Dispatch, dispatchers } from '../domain/recordActions';
import type { SearchProductIndexState } from './productIndexEntry';
import type { FetchProductIndexInput, FetchProductResultsInput, Suggestion } from './SearchImplementation';
import type { SearchComponentState } from './searchComponentEntry';
import type { SearchInstanceState } from './searchDomain';

const lists = new WeakMap<EntityState<Suggestion>, readonly Suggestion[]>();

/** Returns the same list while the suggestions are unchanged, to avoid re-renders. */
function getList(suggestions: EntityState<Suggestion>): readonly Suggestion[] {
  const list = lists.get(suggestions) ?? selectAllEntities(suggestions);
  lists.set(suggestions, list);
  return list;
}

const withList = ({ payload, ...state }: AsyncState<EntityState<Suggestion>>) => ({
  ...state,
  payload: getList(payload),
});

function createComponentFacade(
  dispatch: Dispatch,
  { actionCreators, results, ...component }: SearchComponentState,
) {
  const { fetchProductResults, ...actions } = dispatchers(dispatch, actionCreators);
  return {
    ...component,
    ...actions,
    brandSuggestions: withList(component.brandSuggestions),
    categorySuggestions: withList(component.categorySuggestions),
    productSuggestions: withList(component.productSuggestions),
    querySuggestions: withList(component.querySuggestions),
    searchResults: results,
    fetchProductResults: (input: FetchProductResultsInput) => fetchProductResults(input.searchTerm, input),
  };
}

export type SearchComponentFacade = ReturnType<typeof createComponentFacade>;

function createProductIndexFacade(dispatch: Dispatch, { actionCreators, ...index }: SearchProductIndexState) {
  const { fetchProductIndex, replaceProductIndex, ...actions } = dispatchers(dispatch, actionCreators);
  const { productIndexId: id } = index;
  return {
    ...index,
    ...actions,
    fetch: (input: Partial<FetchProductIndexInput>) => fetchProductIndex({ ...input, id }),
    replace: (input: Partial<FetchProductIndexInput>) => replaceProductIndex({ ...input, id }),
  };
}

export type SearchProductIndexFacade = ReturnType<typeof createProductIndexFacade>;

function createInstanceFacade(
  dispatch: Dispatch,
  { actionCreators, instanceId, productIndices, searchComponents }: SearchInstanceState,
) {
  const { addProductIndexData, addSearchComponent, removeProductIndexData, removeSearchComponent } =
    dispatchers(dispatch, actionCreators);
  return {
    id: instanceId,
    addSearchComponent,
    removeSearchComponent,
    addProductIndex: addProductIndexData,
    removeProductIndex: removeProductIndexData,
    getSearchComponent: facadeGetter(searchComponents, (component) =>
      createComponentFacade(dispatch, component),
    ),
    getProductIndex: facadeGetter(productIndices, (index) => createProductIndexFacade(dispatch, index)),
  };
}

const createDomainFacade = (dispatch: Dispatch, instances: EntityState<SearchInstanceState>) => ({
  getSearchInstance: facadeGetter(instances, (instance) => createInstanceFacade(dispatch, instance)),
});

export const useSearch = () => useFacade('search', createDomainFacade);
