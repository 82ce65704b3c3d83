import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { MultiCarousel } from '@/components/ui/tkcomponents/MultiCarousel';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { MenuCollectionCard } from './MenuCollectionCard';
import { getPicture, getTitle } from './menuCollections';
import { MENU_MARGIN } from './menuMargin';
import { useMenuCollections } from './useMenuCollections';

type Props = {
  menuItems: readonly ShopMenuItem[];
  /** Of a featured collection: which of its pictures is shown, if it says. */
  imageIndex?: number;
};

/** Collections by their pictures: one as wide as the menu, or several in a row. */
export function MenuAccordionCollectionsCarousel({ imageIndex, menuItems }: Props) {
  const { screenWidth } = useScreenDimensions();
  const { collections, isLoading } = useMenuCollections(menuItems);
  const fullWidth = screenWidth - 2 * MENU_MARGIN;
  const [first] = collections;
  if (isLoading) return <MenuCollectionCard width={menuItems.length > 1 ? CARD_WIDTH : fullWidth} />;
  if (!first) return null;
  if (collections.length === 1) {
    const picture = getPicture(first, imageIndex);
    return (
      picture && (
        <MenuCollectionCard featured={first} picture={picture} title={getTitle(first)} width={fullWidth} />
      )
    );
  }
  return (
    <MultiCarousel
      contentContainerStyle={ROW}
      data={collections}
      hidePageIndicator
      itemWidth={CARD_WIDTH + GAP}
      keyExtractor={({ menuItem }) => menuItem.id}
      renderItem={({ item }) => (
        <MenuCollectionCard
          featured={item}
          picture={getPicture(item)}
          title={item.collection.title}
          width={CARD_WIDTH}
        />
      )}
    />
  );
}

const CARD_WIDTH = 175;
const GAP = 16;
const ROW = { paddingLeft: MENU_MARGIN };
