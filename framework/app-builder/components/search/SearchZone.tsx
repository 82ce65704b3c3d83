import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { createRefetchInput } from '@framework/app-builder/integrations/search/createListing';
import type { SearchBox } from '@framework/app-builder/integrations/search/createSearchInstance';
import { useInstance } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { useOnReconnect } from '@framework/app-builder/zones/shared/useOnReconnect';
import { emptyArray, ZoneContent } from '@framework/app-builder/zones/shared/ZoneContent';
import { useEffect, useEffectEvent } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

export type SearchBoxIds = { instanceId?: string; searchComponentId?: string };

/** Finds a search box by its id. Without an id, or with an empty one, it is the first box. */
export const useSearchBox = ({ instanceId, searchComponentId }: SearchBoxIds) =>
  findRecord(useInstance('search', instanceId)?.searchComponents, searchComponentId || undefined);

const TAGS = ['SearchZone', 'success'];

/** The id of the search box of a zone without one. */
const DEFAULT_ID = 'searchComponent';

const kinds = [
  'brandSuggestions',
  'categorySuggestions',
  'searchResults',
  'productSuggestions',
  'querySuggestions',
] as const;
type Kind = (typeof kinds)[number];

const fetchByKind: Readonly<Record<Kind, (searchBox: SearchBox, term: string) => void>> = {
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

function getStatus(searchBox: SearchBox | undefined) {
  if (!searchBox) return 'loading';
  const statuses = kinds.map((kind) => searchBox[kind].status);
  const states = ['failure', 'loading', 'loading-more'] as const;
  return states.find((state) => statuses.includes(state)) ?? 'success';
}

type Props = CommonProps &
  SearchBoxIds & {
    term?: string;
    /** The kinds of suggestions to fetch, and whether to fetch the results. */
    fetchBrand?: boolean;
    fetchCategory?: boolean;
    fetchProduct?: boolean;
    fetchQuery?: boolean;
    fetchResults?: boolean;
  };

/** Searches for its term, and provides the suggestions and results. */
function BaseSearchZone({
  children,
  fetchBrand = false,
  fetchCategory = false,
  fetchProduct = false,
  fetchQuery = false,
  fetchResults = false,
  instanceId,
  searchComponentId,
  term,
  ...view
}: Props) {
  const instance = useInstance('search', instanceId);
  const searchBox = useSearchBox({ instanceId, searchComponentId });
  const exists = searchBox !== undefined;
  const isMissing = instance !== undefined && !exists;
  const add = useEffectEvent((id: string) => instance?.addSearchComponent(id));
  useEffect(() => {
    if (isMissing) add(searchComponentId || DEFAULT_ID);
  }, [isMissing, searchComponentId]);

  const hasTerm = Boolean(term);
  useFetchForTerm(searchBox, term, 'brandSuggestions', fetchBrand && hasTerm);
  useFetchForTerm(searchBox, term, 'categorySuggestions', fetchCategory && hasTerm);
  useFetchForTerm(searchBox, term, 'searchResults', fetchResults);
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
  const value = {
    searchTerm: term,
    searchComponentId,
    brandSuggestions: searchBox?.brandSuggestions.payload ?? emptyArray,
    categorySuggestions: searchBox?.categorySuggestions.payload ?? emptyArray,
    productSuggestions: searchBox?.productSuggestions.payload ?? emptyArray,
    querySuggestions: searchBox?.querySuggestions.payload ?? emptyArray,
    results,
    rawResultsResponse: results?.rawResponse,
  };
  return (
    <AnchorView {...view}>
      <ZoneContent items={results?.products} status={getStatus(searchBox)} tags={TAGS} value={value}>
        {children}
      </ZoneContent>
    </AnchorView>
  );
}

export const SearchZone = bindComponent(BaseSearchZone, {
  fetchBrand: 'boolean',
  fetchCategory: 'boolean',
  fetchProduct: 'boolean',
  fetchQuery: 'boolean',
  fetchResults: 'boolean',
  term: 'text',
  searchComponentId: 'text',
});
