import { StyleSheet, View } from 'react-native';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { MultiCarousel } from '@/components/ui/MultiCarousel';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { MenuCollectionCard } from './MenuCollectionCard';
import { getMenuCollectionImage, getMenuCollectionTitle } from './menuCollections';
import { MENU_MARGIN } from './menuMargin';
import { useMenuCollections } from './useMenuCollections';

type Props = {
  menuItems: readonly ShopMenuItem[];
  /** The number of a single collection's image, counted from 1: 3 for the menu title "3-Featured". */
  imageIndex?: number;
};

/** Collection images: a single one as wide as the menu, or several in a row. */
export function MenuAccordionCollectionsCarousel({ imageIndex, menuItems }: Props) {
  const { screenWidth } = useScreenDimensions();
  const { collections, isLoading } = useMenuCollections(menuItems);
  const fullWidth = screenWidth - 2 * MENU_MARGIN;
  const [first] = collections;

  if (isLoading) {
    const width = menuItems.length > 1 ? CARD_WIDTH : fullWidth;
    return (
      <View style={styles.ghosts}>
        {menuItems.map(({ id }) => (
          <MenuCollectionCard key={id} width={width} />
        ))}
      </View>
    );
  }
  if (!first) return null;
  if (collections.length === 1) {
    const image = getMenuCollectionImage(first, imageIndex);
    return (
      image && (
        <View style={styles.margin}>
          <MenuCollectionCard
            menuCollection={first}
            image={image}
            title={getMenuCollectionTitle(first)}
            width={fullWidth}
          />
        </View>
      )
    );
  }
  return (
    <MultiCarousel
      contentContainerStyle={styles.margin}
      data={collections}
      hidePageIndicator
      itemWidth={CARD_WIDTH + GAP}
      keyExtractor={({ menuItem }) => menuItem.id}
      renderItem={({ item }) => (
        <MenuCollectionCard
          menuCollection={item}
          image={getMenuCollectionImage(item)}
          title={item.collection.title}
          width={CARD_WIDTH}
        />
      )}
    />
  );
}

const CARD_WIDTH = 175;
const GAP = 16;

const styles = StyleSheet.create({
  margin: { paddingLeft: MENU_MARGIN },
  ghosts: { columnGap: GAP, flexDirection: 'row', overflow: 'hidden', paddingLeft: MENU_MARGIN },
});
