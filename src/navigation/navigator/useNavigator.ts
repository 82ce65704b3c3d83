import { isObject } from '@framework/guards/isObject';
import { openUrl } from '@platform/device/openUrl';
import {
  type NavigationProp,
  NavigationRouteContext,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { useContext } from 'react';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { parsePathToTabTarget } from '@/navigation/linking/destination';
import { getActiveHomeTabContext } from '@/navigation/linking/navigatorState';
import { toPathWithQuery, toQueryData } from '@/navigation/linking/queryData';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getTabRoot } from '@/navigation/routes';
import { allowWhenCovered } from './closers';
import { notifyNavigationStart, openInTab, pushOnce } from './homeTab';

type Navigation = NavigationProp<ParamListBase>;

/**
 * Parameters for the screen. They override those of the path. Strings, numbers and booleans are also added to the
 * path's query.
 */
export type NavigatorParams = Record<string, unknown>;

export type Navigator = {
  /** Opens a path's screen over the visible one, in the same tab if that has the screen. */
  push: (path: string, params?: NavigatorParams) => void;
  /** Opens a path's screen in its tab, or in the visible one if every tab has it, and closes the modals over it. */
  open: (path: string, params?: NavigatorParams) => void;
  /** Like `push`, but replaces the visible screen. */
  replace: (path: string, params?: NavigatorParams) => void;
  /** Goes back one step, if there is one. If another screen covers the caller's, closes only the caller's. */
  pop: () => void;
};

const EXTERNAL = /^\s*(https?:\/\/|mailto:|tel:)/i;

/** Opens a URL outside the app. Only logs a failure, and the shopper stays where they are. */
async function openExternalPath(path: string): Promise<void> {
  try {
    await openUrl(path.trim());
  } catch (error) {
    const errorMessage = error instanceof Error ? error.message : String(error);
    logSentryBreadcrumb('Failed to open external path', { data: { errorMessage, path } });
  }
}

function navigate(kind: 'open' | 'push' | 'replace', path: string, callerParams?: unknown): void {
  // Callers may pass on their own handlers' arguments, such as a press event, so the parameters are checked.
  const validParams = isObject(callerParams) ? callerParams : undefined;
  const resolvedPath = toPathWithQuery(path, toQueryData(validParams));
  if (EXTERNAL.test(resolvedPath)) {
    openExternalPath(resolvedPath);
    return;
  }
  const destination = parsePathToTabTarget(resolvedPath);
  if (!destination) {
    logSentryBreadcrumb('No screen for path', { data: { path: resolvedPath } });
    return;
  }
  const { name, params } = destination.leafRoute;
  const leafRoute = { name, params: { ...params, ...validParams } };
  const { tabName, tabStack } = getActiveHomeTabContext(getRootState());
  const isRoot = name === getTabRoot(destination.tabName);
  if (kind === 'open' || isRoot || tabName !== destination.tabName || !tabStack) {
    openInTab({ ...destination, leafRoute });
    return;
  }
  notifyNavigationStart();
  // The tab's root always stays below the others.
  if (kind === 'push' || tabStack.routes.length === 1) pushOnce(tabStack, leafRoute);
  else navigationRef.dispatch({ ...StackActions.replace(name, leafRoute.params), target: tabStack.key });
}

/** Closes a covered screen: another one may have opened over it while it was waiting for a service. */
function closeCovered(navigation: Navigation, screenKey?: string): void {
  const { key: target, routes } = navigation.getState();
  if (routes.some(({ key }) => key === screenKey)) navigation.dispatch({ ...StackActions.pop(), target });
}

/** Opens other screens by their paths, never by their route names. */
export function useNavigator(): Navigator {
  const navigation = useNavigation<Navigation>();
  const screen = useContext(NavigationRouteContext);
  return {
    push: (path, params) => navigate('push', path, params),
    open: (path, params) => navigate('open', path, params),
    replace: (path, params) => navigate('replace', path, params),
    pop: allowWhenCovered(() => {
      if (!navigation.isFocused()) closeCovered(navigation, screen?.key);
      else if (navigation.canGoBack()) navigation.goBack();
    }),
  };
}
