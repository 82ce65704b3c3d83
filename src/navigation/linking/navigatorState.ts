import { isRootTabName, type RootTabName } from '@/navigation/routes';

/*
 * Navigation states, and functions to read and edit them. A state is the live navigator's, or parsed from a path and
 * then without keys.
 */

export type NavigatorState = {
  readonly routes: RouteState[];
  readonly index?: number;
  /** Identifies a mounted navigator; missing in parsed states. */
  readonly key?: string;
  readonly routeNames?: string[];
};

export type RouteState = {
  readonly name: string;
  readonly key?: string;
  readonly params?: Readonly<object>;
  readonly state?: NavigatorState;
};

export function getSelectedIndex(state?: NavigatorState): number | undefined {
  if (!state?.routes?.length) return undefined;
  const { index = 0, routes } = state;
  return Math.min(Math.max(index, 0), routes.length - 1);
}

export function getSelectedRoute(state?: NavigatorState): RouteState | undefined {
  const index = getSelectedIndex(state);
  return index === undefined ? undefined : state?.routes[index];
}

/** Returns the deepest selected route, which is the visible screen. */
export function getLeafRoute(state?: NavigatorState): RouteState | undefined {
  const visited = new Set<NavigatorState>();
  let leaf: RouteState | undefined;
  let level = state;
  while (level && !visited.has(level)) {
    visited.add(level);
    const route = getSelectedRoute(level);
    if (!route) break;
    leaf = route;
    level = route.state;
  }
  return leaf;
}

type ActiveTabContext = {
  rootState?: NavigatorState;
  homeRoute?: RouteState;
  tabName?: RootTabName;
  tabRoute?: RouteState;
  /**
   * Key and route names are missing until the tab's stack has mounted, some frames after the tab was first selected.
   */
  tabStackKey?: string;
  tabRouteNames?: readonly string[];
};

/** Returns the state of a tab in the live navigator; by default, of the selected tab. */
export function getActiveHomeTabContext(rootState?: NavigatorState, tabName?: RootTabName): ActiveTabContext {
  const homeRoute = rootState?.routes.find(({ name }) => name === 'Home');
  const requestedRoute = homeRoute?.state?.routes.find(({ name }) => name === tabName);
  const tabRoute = requestedRoute ?? getSelectedRoute(homeRoute?.state);
  const selectedName = tabRoute && isRootTabName(tabRoute.name) ? tabRoute.name : undefined;
  return {
    rootState,
    homeRoute,
    tabRoute,
    tabName: tabName ?? selectedName,
    tabStackKey: tabRoute?.state?.key,
    tabRouteNames: tabRoute?.state?.routeNames,
  };
}

/* The functions below edit copies, and return the same state if nothing changes. */

export function replaceSelectedRoute(state: NavigatorState, route: RouteState): NavigatorState {
  const index = getSelectedIndex(state);
  if (index === undefined) return state;
  return {
    ...state,
    routes: state.routes.map((current, position) => (position === index ? route : current)),
  };
}

export function replaceSelectedLeafRouteName(state: NavigatorState, name: string): NavigatorState {
  const route = getSelectedRoute(state);
  if (!route) return state;
  if (!route.state) return route.name === name ? state : replaceSelectedRoute(state, { ...route, name });
  const nested = replaceSelectedLeafRouteName(route.state, name);
  return nested === route.state ? state : replaceSelectedRoute(state, { ...route, state: nested });
}
