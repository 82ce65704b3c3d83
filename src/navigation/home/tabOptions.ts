import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { getSelectedRoute, type RouteState } from '@/navigation/linking/navigatorState';
import { isRootTabName, TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';
import {
  darkModeBottomTab,
  darkModeBottomTabs,
  defaultBottomTab,
  defaultBottomTabs,
  transparentBottomTabs,
} from '@/navigation/tabBar/presets';
import {
  getTabChildRoutePath,
  isTransparentRoute,
  shouldApplyDarkMode,
  shouldUseAbsoluteTabBar,
} from '@/navigation/tabBar/routeStyling';

/** The path of the top screen in a tab. */
export function getFocusedTabChildRoutePath(tabRoute?: RouteState): string | undefined {
  if (!tabRoute || !isRootTabName(tabRoute.name)) return undefined;
  const child = getSelectedRoute(tabRoute.state);
  return getTabChildRoutePath({
    tabRouteName: tabRoute.name,
    routeName: child?.name ?? getFocusedRouteNameFromRoute(tabRoute) ?? TAB_ROOT_ROUTE_BY_TAB[tabRoute.name],
    params: child?.params,
  });
}

type Surroundings = {
  path?: string;
  isInStore: boolean;
  isBarVisible: boolean;
  tabBarHeight: number;
};

/** The options of the tab bar, which depend on the visible screen. */
export function getTabOptions(surroundings: Surroundings): BottomTabNavigationOptions {
  const { path, isInStore, isBarVisible, tabBarHeight } = surroundings;
  const isTransparent = !isInStore && isTransparentRoute(path);
  const isDark = !isInStore && shouldApplyDarkMode(path);
  const { backgroundColor } = isTransparent
    ? transparentBottomTabs
    : isDark
      ? darkModeBottomTabs
      : defaultBottomTabs;
  const runsUnderBar = isTransparentRoute(path) || shouldUseAbsoluteTabBar(path) || !isBarVisible;
  return {
    ...(isDark || isTransparent ? darkModeBottomTab : defaultBottomTab),
    headerShown: false,
    // The navigator makes its own header even where none is shown.
    header: () => null,
    sceneStyle: { paddingBottom: runsUnderBar ? 0 : tabBarHeight },
    // The badge doesn't grow with its number.
    tabBarAllowFontScaling: false,
    // Otherwise the name moves beside the icon when the keyboard makes the window wider than high.
    tabBarLabelPosition: 'below-icon',
    tabBarStyle: { backgroundColor, borderTopWidth: 0, elevation: 0 },
  };
}
