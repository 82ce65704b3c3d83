import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { productsQuery } from '@/commerce/products/queries/productQuery';
import { fetchSuggestions, type Suggestions } from '@/commerce/search/search';
import { logError } from '@/core/logging/console';
import {
  addToSearchHistory,
  clearSearchHistory,
  loadSearchHistory,
  useSearchHistory,
} from '@/core/storage/searchHistory';
import { toSingleLine } from '@/core/utilities/text';
import { useDebouncedValue } from '@/core/utilities/useDebouncedValue';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { analytics } from '@/reports/analytics/analytics';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

/** The suggestions for the start of a word. */
const searchSuggestionsQuery = defineQuery((keyword: string) => ({
  key: ['shopify', 'search-suggestions', keyword],
  fetch: () => fetchSuggestions(keyword),
  access: 'everybody',
}));

/** The maximum number of suggestions of each type. */
const MAX_SUGGESTIONS = 4;

/**
 * Returns the suggested titles without duplicates: words first, then products and collections. The latter two wait
 * until it is known which products this customer may see, so that no row moves.
 */
function getSuggestedTitles(
  { collections, products, words }: Suggestions,
  visibleProducts: readonly { id: string }[] | null | undefined,
): string[] {
  const productTitles = products
    .filter((product) => visibleProducts?.some(({ id }) => id === product.id))
    .map(({ title }) => title);
  const groups = visibleProducts ? [words, productTitles, collections] : [words];
  const titles = groups.flatMap((group) => group.slice(0, MAX_SUGGESTIONS));
  const names = titles.map((title) => title.toLowerCase());
  return titles.filter((_title, index) => names.indexOf(names[index] ?? '') === index);
}

const DEBOUNCE_MS = 250;

/** Returns the state of a search field: its text, suggestions, recent searches, and the search action. */
export function useSearch() {
  const { push } = useNavigator();
  const searchBarRef = useRef<TextInput>(null);
  const [searchBarInput, setSearchBarInput] = useState('');
  const [isFocused, setFocused] = useState(false);
  const searchHistory = useSearchHistory();
  const keyword = toSingleLine(useDebouncedValue(searchBarInput, DEBOUNCE_MS));
  const { data: suggestions } = useDefinedQuery(searchSuggestionsQuery(keyword), {
    enabled: keyword !== '',
    // While the shopper keeps typing, the previous suggestions stay until the new ones have loaded.
    placeholderData: (previous, previousQuery) =>
      keyword.startsWith(String(previousQuery?.queryKey.at(-1))) ? previous : undefined,
  });
  const productIds = suggestions?.products.map(({ id }) => id) ?? [];
  const hasProducts = productIds.length > 0;
  const products = useDefinedQuery(productsQuery(productIds), { enabled: hasProducts });
  const visibleProducts = hasProducts && !products.isError ? products.data : [];

  useEffect(() => {
    loadSearchHistory().catch(logError);
  }, []);

  const handleSearchBarCancel = () => {
    setFocused(false);
    searchBarRef.current?.blur();
  };
  const handleSearchBarClear = () => setSearchBarInput('');
  const handleSearchSuggestionPress = (title: string) => {
    handleSearchBarCancel();
    handleSearchBarClear();
    if (!title) return;
    addToSearchHistory({ title }).catch(logError);
    analytics.screen.logSearch(title);
    push(`/shop/query?keyword=${encodeURIComponent(title)}`);
  };

  return {
    clearSearchHistory,
    handleSearchBarCancel,
    handleSearchBarChange: setSearchBarInput,
    handleSearchBarClear,
    handleSearchBarFocus: () => setFocused(true),
    handleSearchBarSubmit: () => handleSearchSuggestionPress(toSingleLine(searchBarInput)),
    handleSearchSuggestionPress,
    isFocused,
    searchBarInput,
    searchBarRef,
    searchHistory,
    searchSuggestions:
      suggestions && searchBarInput.trim() ? getSuggestedTitles(suggestions, visibleProducts) : [],
  };
}

export type Search = ReturnType<typeof useSearch>;
