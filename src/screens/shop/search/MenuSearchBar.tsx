import { useReach } from '@platform/controls/reach';
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { Gap } from '@/components/ui/Gap/Gap';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { useStoreFlag } from '@/core/store/flags';
import { BOTTOM_SHEET_GAP, getStoreHandle } from '@/core/store/zoneInfo';
import { useSystemBack } from '@/navigation/useSystemBack';
import { createStyles, useStyles } from '@/theme/styles';
import { SEARCH_FIELD_HEIGHT, SearchField } from './SearchField';
import { SearchOffers } from './SearchOffers';
import { useSearch } from './useSearch';

/** The search field above a menu of the shop. Suggestions and the last searches are laid over the menu. */
export function MenuSearchBar({ children: menu }: { children: ReactNode }) {
  const { styles } = useStyles(stylesFactory);
  const { safeHeight } = useScreenDimensions();
  const isInStore = Boolean(getStoreHandle(useStoreFlag('lastZoneInfo')));
  const search = useSearch();
  const { handleSearchBarCancel, isFocused, searchBarRef, searchHistory, searchSuggestions } = search;
  const hasOffers = isFocused && searchHistory.length + searchSuggestions.length > 0;
  const reach = useReach(!hasOffers);

  const isScreenFocused = useIsFocused();
  useSystemBack(isFocused && isScreenFocused, () => {
    handleSearchBarCancel();
    return true;
  });

  return (
    <>
      <View style={styles.bar}>
        <SearchField
          {...search}
          onCancel={isFocused ? handleSearchBarCancel : undefined}
          onSubmit={search.handleSearchBarSubmit}
        />
        {hasOffers && (
          <KeyboardAvoidingView
            behavior="padding"
            keyboardVerticalOffset={100}
            style={[styles.panel, { height: safeHeight - SEARCH_FIELD_HEIGHT }]}
          >
            <SearchOffers
              {...search}
              footer={isInStore && <Gap height={BOTTOM_SHEET_GAP} />}
              isInMenu
              onPress={search.handleSearchSuggestionPress}
              // The panel stays open, for the way back from the product.
              onProductPress={() => searchBarRef.current?.blur()}
            />
          </KeyboardAvoidingView>
        )}
      </View>
      <View {...reach} style={styles.menu}>
        {menu}
      </View>
    </>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  bar: { backgroundColor: systemBackgroundPrimary, zIndex: 100 },
  menu: { flex: 1 },
  panel: {
    backgroundColor: systemBackgroundPrimary,
    left: 0,
    position: 'absolute',
    right: 0,
    top: SEARCH_FIELD_HEIGHT,
  },
}));
