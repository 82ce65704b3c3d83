import { createRefetchInput } from '@framework/app-builder/integrations/search/createListing';
import type { SearchBox } from '@framework/app-builder/integrations/search/createSearchInstance';
import { emptyArray } from '@framework/app-builder/zones/shared/emptyArray';
import { useOnReconnect } from '@framework/app-builder/zones/shared/useOnReconnect';
import { useEffect, useEffectEvent } from 'react';
import { type SearchBoxIds, useSearchBox } from './useSearchBox';

/** The term of a search zone, and the kinds of suggestions and results to fetch for it. */
export type SearchSettings = SearchBoxIds & {
  term?: string;
  fetchBrand?: boolean;
  fetchCategory?: boolean;
  fetchProduct?: boolean;
  fetchQuery?: boolean;
  fetchResults?: boolean;
};

const DEFAULT_ID = 'searchComponent';

type Fetch = (searchBox: SearchBox, term: string) => void;

const kinds = [
  'brandSuggestions',
  'categorySuggestions',
  'productSuggestions',
  'querySuggestions',
  'searchResults',
] as const;
type Kind = (typeof kinds)[number];

const fetchByKind: Readonly<Record<Kind, Fetch>> = {
  brandSuggestions: (searchBox, term) => searchBox.fetchBrandSuggestions(term),
  categorySuggestions: (searchBox, term) => searchBox.fetchCategorySuggestions(term),
  productSuggestions: (searchBox, term) => searchBox.fetchProductSuggestions(term),
  querySuggestions: (searchBox, term) => searchBox.fetchQuerySuggestions(term),
  searchResults(searchBox, searchTerm) {
    // The sort order and filters of one term do not apply to the next.
    const selected = searchBox.lastInput?.searchTerm === searchTerm && createRefetchInput(searchBox);
    searchBox.fetchProductResults({ ...selected, searchTerm });
  },
};

/** Fetches suggestions or results for a term, unless the search box already has that term and did not fail. */
function useFetchForTerm(
  searchBox: SearchBox | undefined,
  term: string | undefined,
  kind: Kind,
  isEnabled: boolean,
) {
  const exists = searchBox !== undefined;
  const fetchOnce = useEffectEvent((next: string) => {
    if (!searchBox || (searchBox.searchTerm === next && searchBox[kind].status !== 'failure')) return;
    fetchByKind[kind](searchBox, next);
  });
  // The effect must not depend on the term of the search box: the box drops an empty term, which would cause an endless
  // loop of searches.
  useEffect(() => {
    if (exists && isEnabled && term !== undefined) fetchOnce(term);
  }, [exists, isEnabled, term]);
}

function getLoadingState(searchBox: SearchBox | undefined) {
  if (!searchBox) return 'loading';
  const statuses = kinds.map((kind) => searchBox[kind].status);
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
  const { searchBox, instance } = useSearchBox({ instanceId, searchComponentId });
  const exists = searchBox !== undefined;
  const isMissing = instance !== undefined && !exists;
  const add = useEffectEvent((id: string) => instance?.addSearchComponent(id));
  useEffect(() => {
    if (isMissing) add(searchComponentId || DEFAULT_ID);
  }, [isMissing, searchComponentId]);

  const hasTerm = Boolean(term);
  useFetchForTerm(searchBox, term, 'brandSuggestions', fetchBrand && hasTerm);
  useFetchForTerm(searchBox, term, 'categorySuggestions', fetchCategory && hasTerm);
  useFetchForTerm(searchBox, term, 'searchResults', Boolean(fetchResults));
  useFetchForTerm(searchBox, term, 'productSuggestions', fetchProduct && hasTerm);
  useFetchForTerm(searchBox, term, 'querySuggestions', fetchQuery && hasTerm);

  useOnReconnect(() => {
    // The search box drops an empty term.
    const lastTerm = searchBox?.searchTerm ?? term;
    if (!searchBox || lastTerm === undefined) return;
    for (const kind of kinds)
      if (searchBox[kind].status === 'failure') fetchByKind[kind](searchBox, lastTerm);
  });

  const reset = useEffectEvent(() => searchBox?.resetSuggestions());
  useEffect(() => {
    if (exists && !hasTerm) reset();
  }, [exists, hasTerm]);

  const results = searchBox?.searchResults.payload;
  return {
    loadingState: getLoadingState(searchBox),
    zoneValue: {
      searchTerm: term,
      searchComponentId,
      brandSuggestions: searchBox?.brandSuggestions.payload ?? emptyArray,
      categorySuggestions: searchBox?.categorySuggestions.payload ?? emptyArray,
      productSuggestions: searchBox?.productSuggestions.payload ?? emptyArray,
      querySuggestions: searchBox?.querySuggestions.payload ?? emptyArray,
      results,
      rawResultsResponse: results?.rawResponse,
    },
  };
}
