import {
  BaseSearchScreen,
  type BaseSearchScreenProps,
} from '@offered/framework/ui-kit/SearchScreen/BaseSearchScreen';
import { type ReactNode, useState } from 'react';
import { i18n, keys } from '@/i18n/i18n';
import { assetsImages } from '@/theme/images/assetsImages';
import { SearchBar, type SearchBarProps } from './SearchBar';

type Props = BaseSearchScreenProps & {
  /** Overrides the typed search text. */
  inputValue?: string;
  resultsLoading?: boolean;
  /** Shows `renderNoResults` instead of the recent searches before anything is typed. */
  noResultsScreen?: boolean;
  renderIdleState?: () => ReactNode;
  /** Override the screen's own props of its search bar. */
  searchBarProps?: SearchBarProps;
};

/**
 * The UI kit's search screen, in the shopper's language. It can also show a loading state, and its own content before a
 * search.
 */
export function SearchScreen({
  inputValue: customValue,
  noResultsScreen = false,
  onInputChange,
  renderIdleState,
  resultsLoading = false,
  searchBarProps,
  ...props
}: Props) {
  const { renderNoResults, results } = props;
  const { actions, recentSearches } = keys.tarvik.search;
  const [inputValue, setInputValue] = useState('');
  const typed = customValue ?? inputValue;
  const isIdle = typed === '' || (resultsLoading && inputValue === '');
  return (
    <BaseSearchScreen
      {...props}
      hidesHistory={noResultsScreen}
      inputValue={typed}
      savesEmptySearches={false}
      onInputChange={(text) => {
        onInputChange?.(text);
        setInputValue(text);
      }}
      renderBar={(bar) => <SearchBar {...bar} searchIcon={assetsImages.searchIcon} {...searchBarProps} />}
      renderBelowHistory={() => (
        <>
          {noResultsScreen && renderNoResults?.()}
          {renderIdleState?.()}
        </>
      )}
      content={isIdle ? 'idle' : results?.length ? 'results' : 'no-results'}
      labels={{
        clear: i18n.string(actions.clear.actionBtn),
        clearLabel: i18n.string(actions.clear.accessibility),
        recentSearches: i18n.string(recentSearches),
      }}
    />
  );
}
