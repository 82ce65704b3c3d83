import { isRootTabName, type RootTabName } from '@/navigation/routes';

/* The navigators' states, and functions to read them. */

export type NavigatorState = {
  readonly routes: RouteState[];
  readonly index?: number;
  /** Identifies a mounted navigator; missing in initial states. */
  readonly key?: string;
};

export type RouteState = {
  readonly name: string;
  readonly key?: string;
  readonly params?: Readonly<object>;
  readonly state?: NavigatorState;
};

export const getSelectedRoute = (state?: NavigatorState): RouteState | undefined =>
  state?.routes[state.index ?? 0];

/** Returns the deepest selected route, which is the visible screen. */
export function getLeafRoute(state?: NavigatorState): RouteState | undefined {
  const route = getSelectedRoute(state);
  return route?.state ? (getLeafRoute(route.state) ?? route) : route;
}

type ActiveTabContext = {
  homeRoute?: RouteState;
  tabName?: RootTabName;
  tabRoute?: RouteState;
  /** Missing until the stack has mounted, some frames after the tab was first selected. */
  tabStack?: NavigatorState;
};

/** Returns the state of a tab in the live navigator; by default, of the selected tab. */
export function getActiveHomeTabContext(rootState?: NavigatorState, tabName?: RootTabName): ActiveTabContext {
  const homeRoute = rootState?.routes.find(({ name }) => name === 'Home');
  const requestedRoute = homeRoute?.state?.routes.find(({ name }) => name === tabName);
  const tabRoute = requestedRoute ?? getSelectedRoute(homeRoute?.state);
  const selectedName = tabRoute && isRootTabName(tabRoute.name) ? tabRoute.name : undefined;
  return {
    homeRoute,
    tabRoute,
    tabName: tabName ?? selectedName,
    tabStack: tabRoute?.state?.key ? tabRoute.state : undefined,
  };
}
