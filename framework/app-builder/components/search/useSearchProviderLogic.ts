import type { SearchComponentFacade } from '@framework/app-builder/integrations/search/searchHooks';
import { emptyArray } from '@framework/app-builder/zones/shared/emptyArray';
import { useEffect, useEffectEvent } from 'react';
import { type SearchSelection, useSearchComponent } from './useSearchComponent';

/** The term of a search zone, and the kinds of suggestions and results that the zone fetches for it. */
export type SearchSettings = SearchSelection & {
  term?: string;
  fetchBrand?: boolean;
  fetchCategory?: boolean;
  fetchProduct?: boolean;
  fetchQuery?: boolean;
  fetchResults?: boolean;
};

const DEFAULT_ID = 'searchComponent';

/** Fetches something for a term, unless the search box has that term already. */
function useFetchForTerm(
  component: SearchComponentFacade | undefined,
  term: string | undefined,
  isWanted: boolean,
  fetch: (component: SearchComponentFacade, term: string) => void,
) {
  const isThere = component !== undefined;
  const fetchOnce = useEffectEvent((next: string) => {
    if (component && component.searchTerm !== next) fetch(component, next);
  });
  // The effect must not depend on the search box's own term. The box drops an empty term again, and would search for it
  // without end.
  useEffect(() => {
    if (isThere && isWanted && term !== undefined) fetchOnce(term);
  }, [isThere, isWanted, term]);
}

function getLoadingState(component: SearchComponentFacade | undefined) {
  if (!component) return 'loading';
  const { brandSuggestions, categorySuggestions, productSuggestions, querySuggestions, searchResults } =
    component;
  const statuses = [
    brandSuggestions,
    categorySuggestions,
    productSuggestions,
    querySuggestions,
    searchResults,
  ].map(({ status }) => status);
  const states = ['failure', 'loading', 'loading-more'] as const;
  return states.find((state) => statuses.includes(state)) ?? 'success';
}

/** Keeps the term of a search box the same as the zone's, and gives the suggestions and results for it. */
export function useSearchProviderLogic({
  fetchBrand = false,
  fetchCategory = false,
  fetchProduct = false,
  fetchQuery = false,
  fetchResults,
  instanceId,
  searchComponentId,
  term,
}: SearchSettings) {
  const { component, instance } = useSearchComponent({ instanceId, searchComponentId });
  const isThere = component !== undefined;
  const isMissing = instance !== undefined && !isThere;
  const add = useEffectEvent((id: string) => instance?.addSearchComponent(id));
  useEffect(() => {
    if (isMissing) add(searchComponentId || DEFAULT_ID);
  }, [isMissing, searchComponentId]);

  const hasTerm = Boolean(term);
  useFetchForTerm(component, term, fetchBrand && hasTerm, (box, next) => box.fetchBrandSuggestions(next));
  useFetchForTerm(component, term, fetchCategory && hasTerm, (box, next) =>
    box.fetchCategorySuggestions(next),
  );
  useFetchForTerm(component, term, Boolean(fetchResults), (box, next) =>
    box.fetchProductResults({ searchTerm: next }),
  );
  useFetchForTerm(component, term, fetchProduct && hasTerm, (box, next) => box.fetchProductSuggestions(next));
  useFetchForTerm(component, term, fetchQuery && hasTerm, (box, next) => box.fetchQuerySuggestions(next));

  const reset = useEffectEvent(() => component?.resetSuggestions());
  useEffect(() => {
    if (isThere && !hasTerm) reset();
  }, [isThere, hasTerm]);

  const results = component?.searchResults.payload;
  return {
    loadingState: getLoadingState(component),
    providedDql: {
      searchTerm: term,
      searchComponentId,
      brandSuggestions: component?.brandSuggestions.payload ?? emptyArray,
      categorySuggestions: component?.categorySuggestions.payload ?? emptyArray,
      productSuggestions: component?.productSuggestions.payload ?? emptyArray,
      querySuggestions: component?.querySuggestions.payload ?? emptyArray,
      results,
      rawResultsResponse: results?.rawResponse,
    },
  };
}
