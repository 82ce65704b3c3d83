import { type Ref, useDeferredValue } from 'react';
import { type ScrollView as ScrollViewType, StyleSheet, View } from 'react-native';
import { collectionTitles, FEATURED_COLLECTION_TOKEN } from '@/commerce/collections/menuTitles';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { Divider } from '@/components/ui/Divider';
import { Gap } from '@/components/ui/Gap';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { MenuEntry } from './MenuEntry';

const { carousel, explore, grid, images } = collectionTitles;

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

const refresh = () => invalidateQueries(['shopify', 'collections'], ['shopify', 'menu']);

type Props = {
  category: Pick<ShopMenuItem, 'items'>;
  /** The entries below every tab of the shop. */
  secondaryMenuItems?: readonly ShopMenuItem[];
  scrollRef?: Ref<ScrollViewType>;
};

/** A scrollable menu with pull-to-refresh. The visible entries render first. */
export function MenuPage({ category: { items = [] }, scrollRef, secondaryMenuItems = [] }: Props) {
  const { screenHeight, screenWidth } = useScreenDimensions();
  const isReady = useDeferredValue(true, false);
  const visibleItems = items.filter(isShown);
  return (
    <ScrollView onRefresh={refresh} ref={scrollRef} showsVerticalScrollIndicator={false}>
      <MenuBlock items={isReady ? visibleItems : getInitialItems(visibleItems, screenHeight, screenWidth)} />
      {isReady && secondaryMenuItems.length > 0 && <MenuBlock items={secondaryMenuItems} />}
      <Gap height={60} />
    </ScrollView>
  );
}

const MenuBlock = ({ items }: { items: readonly ShopMenuItem[] }) => (
  <>
    <View style={styles.block}>
      {items.map((item) => (
        <MenuEntry item={item} key={item.id} />
      ))}
    </View>
    <Divider />
  </>
);

const styles = StyleSheet.create({ block: { paddingVertical: 16 } });
