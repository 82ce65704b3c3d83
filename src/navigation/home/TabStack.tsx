import { type ParamListBase, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ScreenContext } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { getTabRoot, getTabRoute, type RootTabName, tabRoutes } from '@/navigation/routes';
import { inScreenBoundary } from '@/navigation/ScreenBoundary';
import { getScreenOptions, type RouteOptions, withStatusBarForTheme } from '@/navigation/screenOptions';
import { getBarStyle } from '@/navigation/tabBar/barStyle';
import { useTabBarMetricsUpdater } from '@/navigation/tabBar/useTabBarMetricsUpdater';
import { CheckedScreen } from '@/navigation/tabScreens';
import { PausableScreen } from './PausableScreen';

const Stack = createNativeStackNavigator<ParamListBase>();

const FIRST_FEED = { initialTabIndex: 0 };

export const DiscoverStack = () => <TabStack initialRootParams={FIRST_FEED} tab="DiscoverTab" />;
export const ShopStack = () => <TabStack tab="ShopTab" />;
export const DrawingsStack = () => <TabStack tab="DrawingsTab" />;
export const CartStack = () => <TabStack tab="CartTab" />;
export const AccountStack = () => <TabStack tab="AccountTab" />;

type Layout = Parameters<typeof inScreenBoundary>[0] & { route: { name: string } };

const inScreenContext = (layout: Layout) => (
  <ScreenContext value={getTabRoute(layout.route.name) ?? {}}>
    <PausableScreen>{inScreenBoundary(layout)}</PausableScreen>
  </ScreenContext>
);

function TabScreen() {
  const route = getTabRoute(useRoute().name);
  return route && <CheckedScreen screen={route.screen} />;
}

const defaultOptions: RouteOptions = ({ route }) => ({
  headerShown: false,
  ...withStatusBarForTheme(getBarStyle(route).theme),
});

type Props = { tab: RootTabName; initialRootParams?: object };

/** The stack of one tab. Screens have no header by default, and the status bar is readable over each. */
function TabStack({ tab, initialRootParams }: Props) {
  // Called in every tab, since a link may open the app in any of them.
  useTabBarMetricsUpdater();
  return (
    <Stack.Navigator screenLayout={inScreenContext} screenOptions={defaultOptions}>
      {tabRoutes
        .filter((route) => route.tab === tab)
        .map((route) => (
          <Stack.Screen
            component={TabScreen}
            key={route.name}
            name={route.name}
            options={getScreenOptions(route)}
            initialParams={route.name === getTabRoot(tab) ? initialRootParams : undefined}
          />
        ))}
    </Stack.Navigator>
  );
}
