import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { collectionTitles, FEATURED_COLLECTION_TOKEN } from '@/commerce/collections/menuTitles';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { Divider } from '@/components/ui/Divider';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { MenuAccordion } from './MenuAccordion';

const { carousel, explore, grid, images } = collectionTitles;

type Props = {
  category: Pick<ShopMenuItem, 'items'>;
  /** The entries below every tab of the shop. */
  secondaryMenuItems?: readonly ShopMenuItem[];
};

const isShown = ({ title }: ShopMenuItem) => title !== images && !title.startsWith(explore);

const LINE_HEIGHT = 40;

const hasImages = ({ title }: ShopMenuItem) =>
  title.includes(FEATURED_COLLECTION_TOKEN) || title === carousel || title === grid;

/** Returns the entries that fill the screen. Entries with images are about as high as the screen is wide. */
function getInitialItems(items: readonly ShopMenuItem[], screenHeight: number, screenWidth: number) {
  let remainingHeight = screenHeight;
  return items.filter((item) => {
    const isInView = remainingHeight > 0;
    remainingHeight -= hasImages(item) ? screenWidth : LINE_HEIGHT;
    return isInView;
  });
}

/** The entries of a menu. The visible ones render first. */
export function MenuItemsTree({ category: { items = [] }, secondaryMenuItems = [] }: Props) {
  const { screenHeight, screenWidth } = useScreenDimensions();
  const isReady = useDeferredValue(true, false);
  const visibleItems = items.filter(isShown);
  const renderedItems = isReady ? visibleItems : getInitialItems(visibleItems, screenHeight, screenWidth);
  return (
    <>
      <MenuBlock items={renderedItems} />
      {isReady && secondaryMenuItems.length > 0 && <MenuBlock items={secondaryMenuItems} />}
    </>
  );
}

const MenuBlock = ({ items }: { items: readonly ShopMenuItem[] }) => (
  <>
    <View style={styles.block}>
      {items.map((item) => (
        <MenuAccordion item={item} key={item.id} />
      ))}
    </View>
    <Divider />
  </>
);

const styles = StyleSheet.create({ block: { paddingVertical: 16 } });
