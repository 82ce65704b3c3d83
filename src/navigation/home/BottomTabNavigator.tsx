import { type BottomTabBarButtonProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { PlatformPressable } from '@react-navigation/elements';
import type { ParamListBase } from '@react-navigation/native';
import type { ComponentProps, ComponentType, PropsWithChildren } from 'react';
import { Image, StyleSheet, Text } from 'react-native';
import { useSelector } from 'react-redux';
import { useTabBarMetrics } from '@/components/ui/tabBarMetrics';
import { useStoreFlag } from '@/core/store/flags';
import { getStoreHandle } from '@/core/store/zoneInfo';
import { i18n, keys } from '@/i18n/i18n';
import { getSelectedRoute } from '@/navigation/linking/navigatorState';
import { notifyNavigationStart } from '@/navigation/navigator/homeTab';
import type { RootTabName } from '@/navigation/routes';
import { AnimatedBottomTabBar } from '@/navigation/tabBar/AnimatedBottomTabBar';
import { useBottomTabVisibility } from '@/navigation/tabBar/bottomTabVisibility';
import { getCartBadge } from '@/state/selectors/cart';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { TabContent } from './TabContent';
import { AccountStack, CartStack, DiscoverStack, DrawingsStack, ShopStack } from './TabStack';
import { getTabOptions, getTopScreen } from './tabOptions';

const { tabIcons } = assetsImages;

/** The icons of each tab: the usual one, and that of the selected tab. */
const images = {
  DiscoverTab: [tabIcons.discover, tabIcons.discoverSelected],
  ShopTab: [tabIcons.shop, tabIcons.shopSelected],
  DrawingsTab: [tabIcons.drawings, tabIcons.drawingsSelected],
  CartTab: [tabIcons.bag, tabIcons.bagSelected],
  AccountTab: [tabIcons.profile, tabIcons.profileSelected],
} as const;

type IconProps = { color: string; focused: boolean };

const TabIcon = ({ color, focused, tab }: IconProps & { tab: RootTabName }) => (
  <Image source={images[tab][focused ? 1 : 0]} style={styles.icon} tintColor={color} />
);

/** A tab's name, below its icon. */
const TabLabel = ({ children, color }: { children: string; color: string }) => (
  // Larger text would cut off the longest name.
  <Text adjustsFontSizeToFit maxFontSizeMultiplier={1.3} numberOfLines={1} style={[styles.label, { color }]}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  icon: { height: 24, width: 24 },
  label: { fontFamily: fonts.secondary, fontSize: 8, fontWeight: '500' },
});

const Tab = createBottomTabNavigator<ParamListBase>();

/** In the order of the tab bar. The app opens with the first tab, unless a link opens another. */
const tabs: { name: RootTabName; component: ComponentType; getLabel: () => string }[] = [
  { name: 'DiscoverTab', component: DiscoverStack, getLabel: () => keys.screenTitles.tabs.discover },
  { name: 'ShopTab', component: ShopStack, getLabel: () => keys.screenTitles.tabs.shop },
  { name: 'DrawingsTab', component: DrawingsStack, getLabel: () => keys.screenTitles.tabs.drawings },
  { name: 'CartTab', component: CartStack, getLabel: () => keys.screenTitles.tabs.bag },
  { name: 'AccountTab', component: AccountStack, getLabel: () => keys.screenTitles.tabs.id },
];

/** Created once, since a tab renders again when one of its options changes its identity. */
const icons = new Map(tabs.map(({ name }) => [name, (icon: IconProps) => <TabIcon {...icon} tab={name} />]));
const renderLabel = (label: ComponentProps<typeof TabLabel>) => <TabLabel {...label} />;
/** Without `onLongPress`, since the tab would not open after a long press. */
const renderButton = ({ onLongPress, ...button }: BottomTabBarButtonProps) => (
  <PlatformPressable {...button} />
);
const renderInTab = ({ children }: PropsWithChildren) => <TabContent>{children}</TabContent>;

export function BottomTabNavigator() {
  const isBarVisible = useBottomTabVisibility();
  const { tabBarHeight } = useTabBarMetrics();
  const isInStore = Boolean(getStoreHandle(useStoreFlag('lastZoneInfo')));
  const cartBadge = useSelector(getCartBadge);
  const aboveBar = { paddingBottom: tabBarHeight };
  return (
    <Tab.Navigator
      backBehavior="history"
      screenLayout={renderInTab}
      screenListeners={{ tabPress: notifyNavigationStart }}
      screenOptions={({ navigation, route }) => {
        const state = navigation.getState();
        return getTabOptions({
          aboveBar,
          isBarVisible,
          isInStore,
          ownScreen: getTopScreen(state.routes.find(({ key }) => key === route.key)),
          visibleScreen: getTopScreen(getSelectedRoute(state)),
        });
      }}
      tabBar={(props) => <AnimatedBottomTabBar {...props} visible={isBarVisible} />}
    >
      {tabs.map(({ name, component, getLabel }) => (
        <Tab.Screen
          component={component}
          key={name}
          name={name}
          options={() => ({
            tabBarBadge: name === 'CartTab' ? cartBadge : undefined,
            tabBarButton: renderButton,
            tabBarIcon: icons.get(name),
            tabBarLabel: renderLabel,
            title: i18n.string(getLabel()),
          })}
        />
      ))}
    </Tab.Navigator>
  );
}
