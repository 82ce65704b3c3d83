import type { SearchBarHandle, SearchBarProps } from '@offered/framework/ui-kit/SearchBar/BaseSearchBar';
import { Fragment, type PropsWithChildren, type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { HistoryHeader, type HistoryHeaderProps, type HistoryLabels } from './HistoryHeader';
import { ResultRow, type ResultRowProps } from './ResultRow';
import { style as styles } from './styles';
import { type SearchRecord, useRecentSearches } from './useRecentSearches';

export type BaseSearchScreenProps = HistoryHeaderProps &
  ResultRowProps & {
    /** The search results. Undefined until a search has been made. */
    results?: readonly SearchRecord[] | null;
    onInputChange?: (text: string) => void;
    onInputSubmit?: (text: string) => void;
    /** Called when a result or a recent search is pressed. */
    onResultPress?: (record: SearchRecord) => void;
    onClose?: () => void;
    /** Whether the search bar has focus initially. True by default. */
    searchBarShouldFocus?: boolean;
    renderResultItem?: (record: SearchRecord, index: number, typed: string) => ReactNode;
    renderResultsHeader?: () => ReactNode;
    renderNoResults?: () => ReactNode;
    renderContentUnderSearchBar?: () => ReactNode;
    style?: StyleProp<ViewStyle>;
    searchBarContainerStyle?: StyleProp<ViewStyle>;
    searchResultsScrollViewStyle?: StyleProp<ViewStyle>;
  };

type BarSettings = Pick<
  SearchBarProps,
  'cancelButtonAlwaysVisible' | 'onCancel' | 'onChange' | 'onSubmit' | 'ref' | 'showSearchIcon'
>;

type Props = BaseSearchScreenProps & {
  /** The typed text, which is highlighted in the rows. */
  inputValue: string;
  /** Whether a search for an empty text is saved. */
  savesEmptySearches: boolean;
  renderBar: (settings: BarSettings) => ReactNode;
  /** `idle` shows the recent searches, and the caller's own elements below them. */
  content: 'idle' | 'results' | 'no-results';
  hidesHistory?: boolean;
  renderBelowHistory?: () => ReactNode;
  labels: HistoryLabels;
};

const focusBar = (bar: SearchBarHandle | null) => bar?.focusInput();

/** A search bar with the results or the recent searches below it. */
export function BaseSearchScreen({
  hidesHistory = false,
  inputValue,
  savesEmptySearches,
  onClose,
  onInputChange,
  onInputSubmit,
  onResultPress,
  renderBar,
  renderContentUnderSearchBar,
  renderBelowHistory,
  renderNoResults,
  renderResultItem,
  renderResultsHeader,
  results,
  searchBarContainerStyle,
  searchBarShouldFocus,
  searchResultsScrollViewStyle,
  content,
  style,
  labels,
  ...rest
}: Props) {
  const [startsFocused] = useState(searchBarShouldFocus !== false);
  const { addToHistory, clearHistory, history } = useRecentSearches({ savesEmptySearches });
  const handleSubmit = (text: string) => {
    addToHistory({ query: text, title: text });
    onInputSubmit?.(text);
  };
  const handleResultPress = (record: SearchRecord) => {
    addToHistory(record);
    onResultPress?.(record);
  };
  const renderItem = (record: SearchRecord, index: number) => (
    <Fragment key={index}>
      {renderResultItem ? (
        renderResultItem(record, index, inputValue)
      ) : (
        <ResultRow
          {...rest}
          onPress={() => handleResultPress(record)}
          title={record.title ?? ''}
          query={inputValue}
        />
      )}
    </Fragment>
  );
  return (
    <SafeAreaView style={[styles.modalContainer, style]}>
      <View style={[styles.searchBarContainer, searchBarContainerStyle]}>
        {renderBar({
          cancelButtonAlwaysVisible: true,
          onCancel: onClose,
          onChange: onInputChange,
          onSubmit: handleSubmit,
          ref: startsFocused ? focusBar : undefined,
          showSearchIcon: true,
        })}
      </View>
      {renderContentUnderSearchBar?.()}
      {content === 'idle' && (
        <ScrollArea style={searchResultsScrollViewStyle}>
          {!hidesHistory && history.length > 0 && (
            <>
              <HistoryHeader {...rest} onClear={clearHistory} labels={labels} />
              {history.map(renderItem)}
            </>
          )}
          {renderBelowHistory?.()}
        </ScrollArea>
      )}
      {content === 'no-results' && renderNoResults?.()}
      {content === 'results' && (
        <ScrollArea style={searchResultsScrollViewStyle}>
          {renderResultsHeader?.()}
          {results?.map(renderItem)}
        </ScrollArea>
      )}
    </SafeAreaView>
  );
}

function ScrollArea({ children, style }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  return (
    <ScrollView
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="always"
      style={[styles.resultsContainer, style]}
    >
      {children}
    </ScrollView>
  );
}
