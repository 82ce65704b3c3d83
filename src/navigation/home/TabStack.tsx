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

/** The stack of one tab: no headers unless a screen asks for one, and a status bar that can be read. */
export function TabStack({ tab, screens, initialRootParams }: Props) {
  // In every tab, since a link may open the app in any of them.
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
          // There is one root in a stack: going to it again only gives it new parameters.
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
