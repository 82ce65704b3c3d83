import { escapePattern } from '@framework/text/escapePattern';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { RightCaretIcon } from '@/components/ui/CaretIcons';
import { Divider } from '@/components/ui/Divider';
import { Pressable } from '@/components/ui/Pressable';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { Text } from '@/components/ui/Text/Text';
import { HIT_SLOP } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { RecentlyViewedProductCarousel } from '@/screens/product/carousel/RecentlyViewedProductCarousel';
import { MENU_MARGIN } from '@/screens/shop/menu/menuMargin';
import { createStyles, useStyles } from '@/theme/styles';
import type { Search } from './useSearch';

type Props = Pick<Search, 'clearSearchHistory' | 'searchBarInput' | 'searchHistory' | 'searchSuggestions'> & {
  /** Searches for a title. */
  onPress: (title: string) => void;
  /** Called when a recently viewed product is opened. */
  onProductPress?: () => void;
  /** In the shop's menus, suggestions have the same text size as the menu. */
  isInMenu?: boolean;
};

/** The list below a search field: suggestions for its text, or else recent searches and recently viewed products. */
export function SearchPanel(props: Props) {
  const { styles } = useStyles(stylesFactory);
  const { searchBarInput, searchHistory } = props;
  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      {searchBarInput !== '' && <Suggestions {...props} />}
      {searchBarInput === '' && searchHistory.length > 0 && <History {...props} />}
    </ScrollView>
  );
}

/** The suggestions, with each match of the typed text in bold. */
function Suggestions({ isInMenu = false, onPress, searchBarInput, searchSuggestions }: Props) {
  const type = isInMenu ? 'georgia-md' : 'proxima-regular-xs';
  const match = new RegExp(`(${escapePattern(searchBarInput)})`, 'i');
  return searchSuggestions.map((title) => (
    <Row hasCaret={!isInMenu} key={title} onPress={() => onPress(title)} title={title}>
      <Text type={type}>
        {title.split(match).map((part, index) =>
          // Every second part is a match.
          index % 2 ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no ids.
            <Text fontWeight="700" key={index} type={type}>
              {part}
            </Text>
          ) : (
            part
          ),
        )}
      </Text>
    </Row>
  ));
}

function History({ clearSearchHistory, onPress, onProductPress, searchHistory }: Props) {
  const { styles } = useStyles(stylesFactory);
  const clearAll = i18n.string(keys.shop.clearAll);
  return (
    <>
      <View style={styles.header}>
        <Text accessibilityRole="header" type="proxima-bold-xs">
          {i18n.string(keys.shop.recentlySearched)}
        </Text>
        <Pressable
          accessibilityLabel={clearAll}
          accessibilityRole="button"
          hitSlop={HIT_SLOP}
          onPress={() => void clearSearchHistory().catch(logError)}
        >
          <Text type="proxima-regular-xs">{clearAll}</Text>
        </Pressable>
      </View>
      <Divider style={styles.line} />
      {searchHistory.map(({ title }) => (
        <Row hasCaret key={title} onPress={() => onPress(title)} title={title}>
          <Text numberOfLines={2} type="proxima-regular-xs">
            {title}
          </Text>
        </Row>
      ))}
      <View style={styles.recentlyViewed}>
        <RecentlyViewedProductCarousel hideSubtitle imageSize={166} onImagePress={onProductPress} />
      </View>
    </>
  );
}

type RowProps = { children: ReactNode; hasCaret: boolean; onPress: () => void; title: string };

function Row({ children, hasCaret, onPress, title }: RowProps) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    <>
      <Pressable accessibilityLabel={title} accessibilityRole="button" onPress={onPress} style={styles.row}>
        <View style={styles.title}>{children}</View>
        {hasCaret && <RightCaretIcon color={palette.iconPrimary} height={10} width={6} />}
      </Pressable>
      <Divider style={styles.line} />
    </>
  );
}

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  content: { paddingTop: 12 },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: MENU_MARGIN,
    paddingVertical: 18,
  },
  row: {
    alignItems: 'center',
    columnGap: 18,
    flexDirection: 'row',
    paddingHorizontal: MENU_MARGIN,
    paddingVertical: 18,
  },
  title: { flex: 1 },
  line: { backgroundColor: separatorPrimary, marginHorizontal: MENU_MARGIN },
  recentlyViewed: { marginVertical: 18 },
}));
