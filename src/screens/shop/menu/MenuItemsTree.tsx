import { StyleSheet, View } from 'react-native';
import { collectionTitles } from '@/commerce/collections/menuTitles';
import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { Divider } from '@/components/ui/Divider/Divider';
import { MenuAccordion } from './MenuAccordion';

const { explore, images } = collectionTitles;

type Props = {
  category: Pick<ShopMenuItem, 'items'>;
  /** The entries that stand below every tab of the shop. */
  secondaryMenuItems?: readonly ShopMenuItem[];
};

const isShown = ({ title }: ShopMenuItem) => title !== images && !title.startsWith(explore);

/** The entries of a menu, line by line. */
export const MenuItemsTree = ({ category: { items = [] }, secondaryMenuItems = [] }: Props) => (
  <>
    <MenuBlock items={items.filter(isShown)} />
    {secondaryMenuItems.length > 0 && <MenuBlock items={secondaryMenuItems} />}
  </>
);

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
