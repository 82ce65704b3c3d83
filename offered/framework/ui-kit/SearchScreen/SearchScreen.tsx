import { images } from '@offered/framework/ui-kit/images/images';
import type { SearchBarProps } from '@offered/framework/ui-kit/SearchBar/BaseSearchBar';
import { SearchBar } from '@offered/framework/ui-kit/SearchBar/SearchBar';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { useState } from 'react';
import { BaseSearchScreen, type BaseSearchScreenProps } from './BaseSearchScreen';

export type SearchScreenProps = BaseSearchScreenProps & {
  /** Override the props that the screen passes to its search bar. */
  searchBarProps?: SearchBarProps;
};

const { actions, recentSearches } = translationKeys.tarvik.search;

/** A search screen that saves recent searches. The caller must provide the results. */
export function SearchScreen({ renderNoResults, searchBarProps, ...props }: SearchScreenProps) {
  const { onInputChange, results } = props;
  const [inputValue, setInputValue] = useState('');
  const handleChange = (text: string) => {
    setInputValue(text);
    onInputChange?.(text);
  };
  return (
    <BaseSearchScreen
      {...props}
      inputValue={inputValue}
      savesEmptySearches
      onInputChange={handleChange}
      renderBar={(bar) => <SearchBar {...bar} searchIcon={images.search} {...searchBarProps} />}
      // Shown only before the first search.
      renderBelowHistory={renderNoResults}
      content={results ? (results.length > 0 ? 'results' : 'no-results') : 'idle'}
      labels={{
        clear: kitI18n.string(actions.clear.actionBtn),
        clearLabel: kitI18n.string(actions.clear.accessibility),
        recentSearches: kitI18n.string(recentSearches),
      }}
    />
  );
}
