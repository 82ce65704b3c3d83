import { isObject } from '@framework/guards/isObject';
import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { getSelectedRoute, type RouteState } from '@/navigation/linking/navigatorState';
import { getTabRoot, isRootTabName } from '@/navigation/routes';
import { getBarStyle } from '@/navigation/tabBar/barStyle';
import {
  darkModeBottomTab,
  darkModeBottomTabs,
  defaultBottomTab,
  defaultBottomTabs,
  transparentBottomTabs,
} from '@/navigation/tabBar/presets';

/** Returns the top screen in a tab. */
export function getTopScreen(tabRoute?: RouteState): RouteState | undefined {
  if (!tabRoute || !isRootTabName(tabRoute.name)) return undefined;
  const child = getSelectedRoute(tabRoute.state);
  // A tab that a link has opened has no state until its stack has mounted.
  const { params } = child ?? (isObject(tabRoute.params) ? tabRoute.params : {});
  return {
    name: child?.name ?? getFocusedRouteNameFromRoute(tabRoute) ?? getTabRoot(tabRoute.name),
    params: isObject(params) ? params : undefined,
  };
}

type TabBarState = {
  /** Decides the bar's style. */
  visibleScreen?: RouteState;
  /** The top screen in this tab, which decides the tab's layout, even while it is hidden. */
  ownScreen?: RouteState;
  isInStore: boolean;
  isBarVisible: boolean;
  aboveBar: { paddingBottom: number };
};

const UNDER_BAR = { paddingBottom: 0 };

/** Without this, the navigator renders its own header, even if it is hidden. */
const renderNoHeader = () => null;

export function getTabOptions(state: TabBarState): BottomTabNavigationOptions {
  const { aboveBar, visibleScreen, ownScreen, isInStore, isBarVisible } = state;
  const { isTransparent, theme } = getBarStyle(isInStore ? undefined : visibleScreen);
  const isDark = theme === 'dark';
  const tabBarStyle = isTransparent ? transparentBottomTabs : isDark ? darkModeBottomTabs : defaultBottomTabs;
  const extendsUnderBar = getBarStyle(ownScreen).isOverContent || !isBarVisible;
  return {
    ...(isDark ? darkModeBottomTab : defaultBottomTab),
    headerShown: false,
    header: renderNoHeader,
    sceneStyle: extendsUnderBar ? UNDER_BAR : aboveBar,
    // The badge doesn't grow with its number.
    tabBarAllowFontScaling: false,
    // Otherwise the name moves beside the icon when the keyboard makes the window wider than high.
    tabBarLabelPosition: 'below-icon',
    tabBarStyle,
  };
}
