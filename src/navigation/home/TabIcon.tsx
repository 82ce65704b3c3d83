import { Image, StyleSheet } from 'react-native';
import type { RootTabName } from '@/navigation/routes';
import { assetsImages } from '@/theme/images/assetsImages';

const { tabIcons } = assetsImages;

const icons = {
  DiscoverTab: [tabIcons.discover, tabIcons.discoverSelected],
  ShopTab: [tabIcons.shop, tabIcons.shopSelected],
  DrawingsTab: [tabIcons.drawings, tabIcons.drawingsSelected],
  CartTab: [tabIcons.bag, tabIcons.bagSelected],
  AccountTab: [tabIcons.profile, tabIcons.profileSelected],
} as const;

type Props = { color: string; focused: boolean; tab: RootTabName };

export const TabIcon = ({ color, focused, tab }: Props) => (
  <Image source={icons[tab][focused ? 1 : 0]} style={styles.icon} tintColor={color} />
);

const styles = StyleSheet.create({ icon: { height: 24, width: 24 } });
