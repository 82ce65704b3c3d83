import { View } from 'react-native';
import { collectionTitles, FEATURED_COLLECTION_TOKEN } from '@/commerce/collections/menuTitles';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { RightCaretIcon } from '@/components/ui/CaretIcons';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { createStyles, useStyles } from '@/theme/styles';
import { getCategoryPath, getMenuItemPath, hasTarget } from './getMenuItemPath';
import { MenuCollectionsCarousel, MenuCollectionsGrid } from './MenuCollections';
import { MENU_MARGIN } from './menuMargin';
import { prefetchCollection } from './useMenuCollections';

const { blog, carousel, grid } = collectionTitles;

/** An entry of a menu: a line of text, or images of collections, depending on its title. */
export function MenuEntry({ item }: { item: ShopMenuItem }) {
  const { items = [], resourceId, title } = item;
  if (title.includes(FEATURED_COLLECTION_TOKEN) && resourceId) {
    return (
      <View style={BLOCK}>
        <MenuCollectionsCarousel menuItems={[item]} />
      </View>
    );
  }
  if (title === blog) return null;
  if (title !== carousel && title !== grid) return <MenuLine item={item} />;
  // An entry whose collection was deleted has no id.
  const linkedItems = items.filter((entry) => entry.resourceId);
  if (!linkedItems.length) return null;
  const Collections = title === grid ? MenuCollectionsGrid : MenuCollectionsCarousel;
  return (
    <View style={BLOCK}>
      <Collections menuItems={linkedItems} />
    </View>
  );
}

function MenuLine({ item }: { item: ShopMenuItem }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const hasMore = Boolean(item.items?.some(hasTarget));
  const path = hasMore ? getCategoryPath(item) : getMenuItemPath(item);
  if (!path) return null;
  // The submenu receives the entry as a parameter, so that it renders without a request.
  const open = () => push(path, hasMore ? { category: item } : undefined);
  return (
    <Pressable
      accessibilityLabel={item.title}
      accessibilityRole="button"
      onPress={open}
      onPressIn={() => prefetchCollection(path)}
      style={styles.line}
    >
      <Text letterSpacing={1.8} style={styles.title} type="proxima-sm">
        {item.title}
      </Text>
      {hasMore && <RightCaretIcon color={palette.black} height={10} width={10} />}
    </Pressable>
  );
}

const BLOCK = { paddingVertical: 20 };

const stylesFactory = createStyles({
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    minHeight: 40,
    paddingHorizontal: MENU_MARGIN,
    paddingVertical: 8,
  },
  title: { flex: 1 },
});
