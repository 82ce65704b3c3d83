import { isObject } from '@framework/guards/isObject';
import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute } from '@react-navigation/native';
import { getSelectedRoute, type RouteState } from '@/navigation/linking/navigatorState';
import { getTabRoot, isRootTabName } from '@/navigation/routes';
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

/** Returns the path of the top screen in a tab. */
export function getFocusedTabChildRoutePath(tabRoute?: RouteState): string | undefined {
  if (!tabRoute || !isRootTabName(tabRoute.name)) return undefined;
  const child = getSelectedRoute(tabRoute.state);
  // A tab that a link has opened has no state until its stack has mounted.
  const { params } = child ?? (isObject(tabRoute.params) ? tabRoute.params : {});
  return getTabChildRoutePath({
    tabRouteName: tabRoute.name,
    routeName: child?.name ?? getFocusedRouteNameFromRoute(tabRoute) ?? getTabRoot(tabRoute.name),
    params: isObject(params) ? params : undefined,
  });
}

type TabBarState = {
  /** The path of the visible screen, which decides the bar's style. */
  path?: string;
  /** The path of the top screen in this tab, which decides the tab's layout, even while it is hidden. */
  ownPath?: string;
  isInStore: boolean;
  isBarVisible: boolean;
  aboveBar: { paddingBottom: number };
};

const UNDER_BAR = { paddingBottom: 0 };

/** Without this, the navigator renders its own header, even if it is hidden. */
const renderNoHeader = () => null;

export function getTabOptions(state: TabBarState): BottomTabNavigationOptions {
  const { aboveBar, path, ownPath, isInStore, isBarVisible } = state;
  const isTransparent = !isInStore && isTransparentRoute(path);
  const isDark = !isInStore && shouldApplyDarkMode(path);
  const tabBarStyle = isTransparent ? transparentBottomTabs : isDark ? darkModeBottomTabs : defaultBottomTabs;
  const extendsUnderBar = isTransparentRoute(ownPath) || shouldUseAbsoluteTabBar(ownPath) || !isBarVisible;
  return {
    ...(isDark || isTransparent ? darkModeBottomTab : defaultBottomTab),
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
