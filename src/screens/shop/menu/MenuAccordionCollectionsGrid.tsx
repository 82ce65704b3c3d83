import { StyleSheet, View } from 'react-native';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { MenuCollectionCard } from './MenuCollectionCard';
import { getMenuCollectionImage, getMenuCollectionTitle } from './menuCollections';
import { MENU_MARGIN } from './menuMargin';
import { useMenuCollections } from './useMenuCollections';

/** Collection images in two columns. A single last one takes the full row. */
export function MenuAccordionCollectionsGrid({ menuItems }: { menuItems: readonly ShopMenuItem[] }) {
  const { screenWidth } = useScreenDimensions();
  const { collections, isLoading } = useMenuCollections(menuItems);
  const fullWidth = screenWidth - 2 * MENU_MARGIN;
  const getWidth = (index: number, count: number) =>
    index === count - 1 && index % 2 === 0 ? fullWidth : (fullWidth - GAP) / 2;
  return (
    <View style={styles.grid}>
      {isLoading
        ? menuItems.map(({ id }, index) => (
            <MenuCollectionCard key={id} width={getWidth(index, menuItems.length)} />
          ))
        : collections.map((featured, index) => (
            <MenuCollectionCard
              menuCollection={featured}
              key={featured.menuItem.id}
              image={getMenuCollectionImage(featured)}
              title={getMenuCollectionTitle(featured)}
              width={getWidth(index, collections.length)}
            />
          ))}
    </View>
  );
}

const GAP = 12;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginHorizontal: MENU_MARGIN },
});
