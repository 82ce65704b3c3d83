import { getSelectedRoute, type NavigatorState, type RouteState } from '@/navigation/linking/navigatorState';
import { getRouteNameForTab, isRootTabName, type RootTabName } from '@/navigation/routes';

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

/** The state of a tab in the live navigator; without a name, of the selected tab. */
export function getActiveHomeTabContext(rootState?: NavigatorState, tabName?: RootTabName): ActiveTabContext {
  const homeRoute = rootState?.routes.find(({ name }) => name === 'Home');
  const named = homeRoute?.state?.routes.find(({ name }) => name === tabName);
  const tabRoute = named ?? getSelectedRoute(homeRoute?.state);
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

type SharedRouteQuestion = {
  activeTabName?: RootTabName;
  activeTabRouteNames?: readonly string[];
  route: RouteState;
};

/** The selected tab's copy of a shared screen; any other route stays as it is. */
export function resolveSharedRouteForCurrentTab(question: SharedRouteQuestion): RouteState {
  const { activeTabName, activeTabRouteNames, route } = question;
  if (!activeTabName) return route;
  const name = getRouteNameForTab({ routeName: route.name, tabName: activeTabName });
  const isKnown = !activeTabRouteNames?.length || activeTabRouteNames.includes(name);
  return name !== route.name && isKnown ? { ...route, name } : route;
}
