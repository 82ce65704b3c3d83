import {
  type NavigationProp,
  NavigationRouteContext,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { useContext } from 'react';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { noteDeparture } from '@/navigation/departures';
import { toQueryData } from '@/navigation/linking/queryData';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { isSharedRouteName, TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';
import { getActiveHomeTabContext, resolveSharedRouteForCurrentTab } from './activeTab';
import { asCloser } from './closers';
import { isOnShow, navigateToHomeTab, pushTabLeafRouteWhenReady } from './homeTab';
import { isExternalPath, openExternalPath } from './openExternalPath';
import { parsePathToRoute, parsePathToTabTarget } from './parsePath';
import { normalizeInternalPath, resolvePath } from './pathWithQuery';

type Navigation = NavigationProp<ParamListBase>;

/** Given to the screen over the parameters of its path, and written into the path as far as it can carry them. */
export type NavigatorParams = Record<string, unknown>;

export type Navigator = {
  /** Puts the screen of a path over the one on show, in the same tab when it is to be had there. */
  push: (path: string, params?: NavigatorParams) => void;
  /** Goes to the screen of a path in the tab that the path names. */
  open: (path: string, params?: NavigatorParams) => void;
  /** Like `push`, but in place of the screen on show. */
  replace: (path: string, params?: NavigatorParams) => void;
  /** Goes back one step, if there is one. Called late, it closes the screen that calls and no other. */
  pop: () => void;
};

// Callers pass handlers on, so anything may arrive here.
const getNavigatorParams = (params: unknown): object | undefined => validate(params, g.object());

function openResolved(resolvedPath: string, given?: object): void {
  if (isExternalPath(resolvedPath)) {
    openExternalPath(resolvedPath);
    return;
  }
  const target = parsePathToTabTarget(normalizeInternalPath(resolvedPath));
  if (!target) {
    logSentryBreadcrumb('No screen for path', { data: { path: resolvedPath } });
    return;
  }
  noteDeparture();
  const { tabName, leafRoute } = target;
  const rootRoute = TAB_ROOT_ROUTE_BY_TAB[tabName];
  const params = { ...leafRoute?.params, ...given };
  if (leafRoute?.name === rootRoute) {
    const hasParams = Object.keys(params).length > 0;
    navigateToHomeTab(tabName, hasParams ? { screen: rootRoute, params } : undefined);
    return;
  }
  navigateToHomeTab(tabName);
  if (!leafRoute) return;
  pushTabLeafRouteWhenReady({
    tabName,
    targetLeafName: leafRoute.name,
    targetParams: params,
    resolvedPath,
  });
}

function navigateOnCurrentStack(
  navigation: Navigation,
  kind: 'push' | 'replace',
  path: string,
  callerParams?: unknown,
): void {
  const given = getNavigatorParams(callerParams);
  const resolvedPath = resolvePath(path, toQueryData(given));
  const parsed = isExternalPath(resolvedPath)
    ? undefined
    : parsePathToRoute(normalizeInternalPath(resolvedPath));
  const { tabName, tabRouteNames, tabStackKey } = getActiveHomeTabContext(getRootState());
  const route =
    parsed &&
    resolveSharedRouteForCurrentTab({
      activeTabName: tabName,
      activeTabRouteNames: tabRouteNames,
      route: parsed,
    });
  const belongsHere =
    route && (tabRouteNames?.includes(route.name) || (tabName && isSharedRouteName(route.name)));
  if (!belongsHere) {
    openResolved(resolvedPath, given);
    return;
  }
  noteDeparture();
  const params = { ...route.params, ...given };
  if (kind === 'push' && isOnShow(route.name, params)) return;
  const action = StackActions[kind](route.name, params);
  if (tabStackKey) navigationRef.dispatch({ ...action, target: tabStackKey });
  else navigation.dispatch(action);
}

/** Whoever waited for a service may be gone by now, or have another screen over it. */
function closeBelow(navigation: Navigation, screenKey?: string): void {
  const { key: target, routes } = navigation.getState();
  if (routes.some(({ key }) => key === screenKey)) navigation.dispatch({ ...StackActions.pop(), target });
}

/** How a screen goes to another: by app path, never by the name of a route. */
export function useNavigator(): Navigator {
  const navigation = useNavigation<Navigation>();
  const screen = useContext(NavigationRouteContext);
  return {
    push: (path, params) => navigateOnCurrentStack(navigation, 'push', path, params),
    replace: (path, params) => navigateOnCurrentStack(navigation, 'replace', path, params),
    open: (path, params) => {
      const given = getNavigatorParams(params);
      openResolved(resolvePath(path, toQueryData(given)), given);
    },
    pop: asCloser(() => {
      if (!navigation.isFocused()) closeBelow(navigation, screen?.key);
      else if (navigation.canGoBack()) navigation.goBack();
    }),
  };
}
