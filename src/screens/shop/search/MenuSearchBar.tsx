import { useInertUnless } from '@platform/controls/useInertUnless';
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSystemBack } from '@/navigation/useSystemBack';
import { createStyles, useStyles } from '@/theme/styles';
import { SearchField } from './SearchField';
import { SearchPanel } from './SearchPanel';
import { useSearch } from './useSearch';

/** The search field above a menu of the shop. Suggestions and recent searches cover the menu. */
export function MenuSearchBar({ children: menu }: { children: ReactNode }) {
  const { styles } = useStyles(stylesFactory);
  const search = useSearch();
  const { handleSearchBarCancel, isFocused, searchBarRef, searchHistory, searchSuggestions } = search;
  const hasPanel = isFocused && searchHistory.length + searchSuggestions.length > 0;
  const inertProps = useInertUnless(!hasPanel);

  const isScreenFocused = useIsFocused();
  useSystemBack(isFocused && isScreenFocused, () => {
    handleSearchBarCancel();
    return true;
  });

  return (
    <>
      <SearchField
        {...search}
        onCancel={isFocused ? handleSearchBarCancel : undefined}
        onSubmit={search.handleSearchBarSubmit}
      />
      <View style={styles.content}>
        <View {...inertProps} style={styles.content}>
          {menu}
        </View>
        {hasPanel && (
          <View style={styles.panel}>
            <SearchPanel
              {...search}
              isInMenu
              onPress={search.handleSearchSuggestionPress}
              // The panel stays open for when the shopper returns from the product.
              onProductPress={() => searchBarRef.current?.blur()}
            />
          </View>
        )}
      </View>
    </>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  content: { flex: 1 },
  panel: { ...StyleSheet.absoluteFill, backgroundColor: systemBackgroundPrimary },
}));
