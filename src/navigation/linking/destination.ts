import { getRootState } from '@/navigation/navigationRef';
import { getRouteNameForTab, isRootTabName, type RootTabName } from '@/navigation/routes';
import { matchPath } from './matchPath';
import {
  getActiveHomeTabContext,
  getLeafRoute,
  getSelectedRoute,
  type NavigatorState,
  type RouteState,
  replaceSelectedLeafRouteName,
  replaceSelectedRoute,
} from './navigatorState';
import { normalizeLegacyPath } from './normalizeLegacyPath';
import { APP_SCHEME } from './pathText';

/** The target of a path: a tab, and the screen in it with its parameters. */
export type Destination = { tabName: RootTabName; leafRoute: RouteState };

type SharedRouteOptions = { activeTabName?: RootTabName; route: RouteState };

/** Returns the selected tab's copy of a shared screen; any other route unchanged. */
export function resolveSharedRouteForCurrentTab({ activeTabName, route }: SharedRouteOptions): RouteState {
  if (!activeTabName) return route;
  const name = getRouteNameForTab({ routeName: route.name, tabName: activeTabName });
  return name === route.name ? route : { ...route, name };
}

/** Moves the shared screen of a parsed state to the selected tab. Returns any other state unchanged. */
export function prioritizeParsedStateCurrentTab(state?: NavigatorState): NavigatorState | undefined {
  const { tabName } = getActiveHomeTabContext(getRootState());
  const home = getSelectedRoute(state);
  const tab = getSelectedRoute(home?.state);
  const leaf = getLeafRoute(tab?.state);
  if (!state || !tabName || !home?.state || !tab?.state || !leaf) return state;
  const { name } = resolveSharedRouteForCurrentTab({ activeTabName: tabName, route: leaf });
  if (name === leaf.name) return state;
  const tabRoute = { ...tab, name: tabName, state: replaceSelectedLeafRouteName(tab.state, name) };
  return replaceSelectedRoute(state, { ...home, state: replaceSelectedRoute(home.state, tabRoute) });
}

const SCHEME = new RegExp(`^${APP_SCHEME}`, 'i');

/** Returns the routes of the tab and the screen that a path opens. */
export function parsePathContext(path: string): { tabRoute?: RouteState; leafRoute?: RouteState } {
  const parsed = matchPath(normalizeLegacyPath(path.trim().replace(SCHEME, '')));
  const state = prioritizeParsedStateCurrentTab(parsed);
  const tabRoute = getSelectedRoute(getSelectedRoute(state)?.state);
  return { tabRoute, leafRoute: getLeafRoute(tabRoute?.state) };
}

export const parsePathToRoute = (path: string): RouteState | undefined => parsePathContext(path).leafRoute;

/** Returns the target of a path, or undefined if no screen has this path. The path may start with the app's scheme. */
export function parsePathToTabTarget(path: string): Destination | undefined {
  const { tabRoute, leafRoute } = parsePathContext(path);
  return tabRoute && leafRoute && isRootTabName(tabRoute.name)
    ? { tabName: tabRoute.name, leafRoute }
    : undefined;
}
