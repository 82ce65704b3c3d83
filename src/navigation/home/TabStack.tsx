import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type RootTabName, TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';
import { inScreenBoundary } from '@/navigation/ScreenBoundary';
import type { RouteOptions } from '@/navigation/screenOptions';
import { getAndroidRouteStatusBarStyleOptions, getTabChildRoutePath } from '@/navigation/tabBar/routeStyling';
import { useTabBarMetricsUpdater } from '@/navigation/tabBar/useTabBarMetricsUpdater';
import type { StackScreen } from './createStackScreens';
import { makeScreenId } from './makeScreenId';

type Props = { tab: RootTabName; screens: readonly StackScreen[]; initialRootParams?: object };

const Stack = createNativeStackNavigator<ParamListBase>();

/** The stack of one tab. Screens have no header unless they ask for one, and the status bar is readable over each. */
export function TabStack({ tab, screens, initialRootParams }: Props) {
  // Called in every tab, since a link may open the app in any of them.
  useTabBarMetricsUpdater();
  const rootRoute = TAB_ROOT_ROUTE_BY_TAB[tab];
  const screenOptions: RouteOptions = ({ route: { name: routeName, params } }) => ({
    headerShown: false,
    ...getAndroidRouteStatusBarStyleOptions(getTabChildRoutePath({ tabRouteName: tab, routeName, params })),
  });
  return (
    <Stack.Navigator screenLayout={inScreenBoundary} screenOptions={screenOptions}>
      {screens.map((screen) =>
        screen.name === rootRoute ? (
          // A stack has one root screen: opening it again only changes its parameters.
          <Stack.Screen
            component={screen.component}
            getId={makeScreenId(rootRoute)}
            initialParams={initialRootParams}
            key={rootRoute}
            name={rootRoute}
            options={screen.options}
          />
        ) : (
          <Stack.Screen
            component={screen.component}
            key={screen.name}
            name={screen.name}
            options={screen.options}
          />
        ),
      )}
    </Stack.Navigator>
  );
}
