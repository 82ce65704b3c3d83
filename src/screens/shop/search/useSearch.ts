import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { logError } from '@/core/logging/console';
import {
  addToSearchHistory,
  clearSearchHistory,
  loadSearchHistory,
  useSearchHistory,
} from '@/core/storage/searchHistory';
import { useDebouncedValue } from '@/core/utilities/useDebouncedValue';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { analytics } from '@/reports/analytics/analytics';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { listSuggestions, searchSuggestionsQuery } from './searchSuggestions';

const PAUSE_MS = 250;

/** The state of a search field: its text, the shop's suggestions, the last searches, and the action that searches. */
export function useSearch() {
  const { open } = useNavigator();
  const searchBarRef = useRef<TextInput>(null);
  const [searchBarInput, setSearchBarInput] = useState('');
  const [isFocused, setFocused] = useState(false);
  const searchHistory = useSearchHistory();
  const keyword = useDebouncedValue(searchBarInput, PAUSE_MS).trim();
  const { data: suggestions } = useDefinedQuery(searchSuggestionsQuery(keyword), {
    enabled: keyword !== '',
    // While the shopper types on, the former suggestions stay until the new ones are there.
    placeholderData: (former, formerQuery) =>
      keyword.startsWith(String(formerQuery?.queryKey.at(-1))) ? former : undefined,
  });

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
    open(`/shop/query?keyword=${encodeURIComponent(title)}`);
  };

  return {
    clearSearchHistory,
    handleSearchBarCancel,
    handleSearchBarChange: setSearchBarInput,
    handleSearchBarClear,
    handleSearchBarFocus: () => setFocused(true),
    handleSearchBarSubmit: () => handleSearchSuggestionPress(searchBarInput.trim()),
    handleSearchSuggestionPress,
    isFocused,
    searchBarInput,
    searchBarRef,
    searchHistory,
    searchSuggestions: suggestions && searchBarInput.trim() ? listSuggestions(suggestions) : [],
  };
}

export type Search = ReturnType<typeof useSearch>;
