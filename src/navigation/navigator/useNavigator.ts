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

/**
 * Parameters for the screen. They replace those of the path, and are added to the path's query where that can hold
 * them.
 */
export type NavigatorParams = Record<string, unknown>;

export type Navigator = {
  /** Opens a path's screen over the visible one, in the same tab if that has the screen. */
  push: (path: string, params?: NavigatorParams) => void;
  /** Opens a path's screen in the tab that the path names. */
  open: (path: string, params?: NavigatorParams) => void;
  /** Like `push`, but replaces the visible screen. */
  replace: (path: string, params?: NavigatorParams) => void;
  /** Goes back one step, if there is one. When it is called late, it closes only the screen that called it. */
  pop: () => void;
};

// Callers may pass on whatever their own handlers get, such as a press event, so the parameters are checked.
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

/** Closes a screen that is no longer visible: another one may have opened over it while it waited for a service. */
function closeBelow(navigation: Navigation, screenKey?: string): void {
  const { key: target, routes } = navigation.getState();
  if (routes.some(({ key }) => key === screenKey)) navigation.dispatch({ ...StackActions.pop(), target });
}

/** Opens other screens by their paths, never by their route names. */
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
