import { createRefetchInput } from '@framework/app-builder/integrations/search/listingEntry';
import type { SearchComponentFacade } from '@framework/app-builder/integrations/search/searchHooks';
import { emptyArray } from '@framework/app-builder/zones/shared/emptyArray';
import { useOnReconnect } from '@framework/app-builder/zones/shared/useOnReconnect';
import { useEffect, useEffectEvent } from 'react';
import { type SearchSelection, useSearchBox } from './useSearchBox';

/** The term of a search zone, and the kinds of suggestions and results to fetch for it. */
export type SearchSettings = SearchSelection & {
  term?: string;
  fetchBrand?: boolean;
  fetchCategory?: boolean;
  fetchProduct?: boolean;
  fetchQuery?: boolean;
  fetchResults?: boolean;
};

const DEFAULT_ID = 'searchComponent';

type Fetch = (component: SearchComponentFacade, term: string) => void;

const kinds = [
  'brandSuggestions',
  'categorySuggestions',
  'productSuggestions',
  'querySuggestions',
  'searchResults',
] as const;
type Kind = (typeof kinds)[number];

const fetchByKind: Readonly<Record<Kind, Fetch>> = {
  brandSuggestions: (component, term) => component.fetchBrandSuggestions(term),
  categorySuggestions: (component, term) => component.fetchCategorySuggestions(term),
  productSuggestions: (component, term) => component.fetchProductSuggestions(term),
  querySuggestions: (component, term) => component.fetchQuerySuggestions(term),
  searchResults(component, searchTerm) {
    // The sort order and filters of one term do not apply to the next.
    const selected = component.lastInput?.searchTerm === searchTerm && createRefetchInput(component);
    component.fetchProductResults({ ...selected, searchTerm });
  },
};

/** Fetches suggestions or results for a term, unless the search box already has that term and did not fail. */
function useFetchForTerm(
  component: SearchComponentFacade | undefined,
  term: string | undefined,
  kind: Kind,
  isEnabled: boolean,
) {
  const exists = component !== undefined;
  const fetchOnce = useEffectEvent((next: string) => {
    if (!component || (component.searchTerm === next && component[kind].status !== 'failure')) return;
    fetchByKind[kind](component, next);
  });
  // The effect must not depend on the term of the search box: the box drops an empty term, which would cause an endless
  // loop of searches.
  useEffect(() => {
    if (exists && isEnabled && term !== undefined) fetchOnce(term);
  }, [exists, isEnabled, term]);
}

function getLoadingState(component: SearchComponentFacade | undefined) {
  if (!component) return 'loading';
  const statuses = kinds.map((kind) => component[kind].status);
  const states = ['failure', 'loading', 'loading-more'] as const;
  return states.find((state) => statuses.includes(state)) ?? 'success';
}

/** Keeps the term of a search box in sync with the zone, and returns its suggestions and results. */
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
  const { component, instance } = useSearchBox({ instanceId, searchComponentId });
  const exists = component !== undefined;
  const isMissing = instance !== undefined && !exists;
  const add = useEffectEvent((id: string) => instance?.addSearchComponent(id));
  useEffect(() => {
    if (isMissing) add(searchComponentId || DEFAULT_ID);
  }, [isMissing, searchComponentId]);

  const hasTerm = Boolean(term);
  useFetchForTerm(component, term, 'brandSuggestions', fetchBrand && hasTerm);
  useFetchForTerm(component, term, 'categorySuggestions', fetchCategory && hasTerm);
  useFetchForTerm(component, term, 'searchResults', Boolean(fetchResults));
  useFetchForTerm(component, term, 'productSuggestions', fetchProduct && hasTerm);
  useFetchForTerm(component, term, 'querySuggestions', fetchQuery && hasTerm);

  useOnReconnect(() => {
    // The search box drops an empty term.
    const searched = component?.searchTerm ?? term;
    if (!component || searched === undefined) return;
    for (const kind of kinds)
      if (component[kind].status === 'failure') fetchByKind[kind](component, searched);
  });

  const reset = useEffectEvent(() => component?.resetSuggestions());
  useEffect(() => {
    if (exists && !hasTerm) reset();
  }, [exists, hasTerm]);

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
