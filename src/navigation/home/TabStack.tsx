import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  ACCOUNT_STACK,
  CART_STACK,
  DISCOVER_STACK,
  DRAWINGS_STACK,
  type RootTabName,
  SHOP_STACK,
  TAB_ROOT_ROUTE_BY_TAB,
} from '@/navigation/routes';
import { inScreenBoundary } from '@/navigation/ScreenBoundary';
import type { RouteOptions } from '@/navigation/screenOptions';
import { getAndroidRouteStatusBarStyleOptions, getTabChildRoutePath } from '@/navigation/tabBar/routeStyling';
import { useTabBarMetricsUpdater } from '@/navigation/tabBar/useTabBarMetricsUpdater';
import { getTabScreen } from '@/navigation/tabScreens';
import { ScreenThemeContext } from '@/theme/ThemeProvider';
import { createStackScreens } from './createStackScreens';
import { makeScreenId } from './makeScreenId';
import { PausableScreen } from './PausableScreen';

const Stack = createNativeStackNavigator<ParamListBase>();

const screens = {
  DiscoverTab: createStackScreens(DISCOVER_STACK),
  ShopTab: createStackScreens(SHOP_STACK),
  DrawingsTab: createStackScreens(DRAWINGS_STACK),
  CartTab: createStackScreens(CART_STACK),
  AccountTab: createStackScreens(ACCOUNT_STACK),
};

const FIRST_FEED = { initialTabIndex: 0 };

export const DiscoverStack = () => <TabStack initialRootParams={FIRST_FEED} tab="DiscoverTab" />;
export const ShopStack = () => <TabStack tab="ShopTab" />;
export const DrawingsStack = () => <TabStack tab="DrawingsTab" />;
export const CartStack = () => <TabStack tab="CartTab" />;
export const AccountStack = () => <TabStack tab="AccountTab" />;

type Layout = Parameters<typeof inScreenBoundary>[0] & { route: { name: string } };

const inScreenTheme = (layout: Layout) => (
  <ScreenThemeContext value={getTabScreen(layout.route.name).theme}>
    <PausableScreen>{inScreenBoundary(layout)}</PausableScreen>
  </ScreenThemeContext>
);

type Props = { tab: RootTabName; initialRootParams?: object };

/** The stack of one tab. Screens have no header by default, and the status bar is readable over each. */
function TabStack({ tab, initialRootParams }: Props) {
  // Called in every tab, since a link may open the app in any of them.
  useTabBarMetricsUpdater();
  const rootRoute = TAB_ROOT_ROUTE_BY_TAB[tab];
  // With the same id, opening the root screen again doesn't add a second one.
  const root = { getId: makeScreenId(rootRoute), initialParams: initialRootParams };
  const screenOptions: RouteOptions = ({ route: { name: routeName, params } }) => ({
    headerShown: false,
    ...getAndroidRouteStatusBarStyleOptions(getTabChildRoutePath({ tabRouteName: tab, routeName, params })),
  });
  return (
    <Stack.Navigator screenLayout={inScreenTheme} screenOptions={screenOptions}>
      {screens[tab].map(({ component, name, options }) => (
        <Stack.Screen
          component={component}
          key={name}
          name={name}
          options={options}
          {...(name === rootRoute && root)}
        />
      ))}
    </Stack.Navigator>
  );
}
