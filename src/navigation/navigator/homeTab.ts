import { CommonActions, StackActions } from '@react-navigation/native';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import type { Destination } from '@/navigation/linking/destination';
import { getActiveHomeTabContext, getLeafRoute, getSelectedRoute } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getTabRoot, type RootTabName } from '@/navigation/routes';

/* Functions that open Home's tabs and the screens in them. */

const navigationStartListeners = new Set<() => void>();

/** Calls the listener when the shopper opens a screen, even the visible one, so that sheets over it can close. */
export function onNavigationStart(listener: () => void): () => void {
  navigationStartListeners.add(listener);
  return () => void navigationStartListeners.delete(listener);
}

export function notifyNavigationStart(): void {
  for (const listener of navigationStartListeners) listener();
}

/** Returns the selected tab, or undefined outside of Home, under a modal, or before the navigator is ready. */
export function getActiveRootTabName(): RootTabName | undefined {
  const rootState = getRootState();
  return getSelectedRoute(rootState)?.name === 'Home'
    ? getActiveHomeTabContext(rootState).tabName
    : undefined;
}

type NestedScreen = { screen: string; params?: object };

/** Selects a tab without changing its stack. With `nested`, brings that screen to the top. */
function navigateToHomeTab(tabName: RootTabName, nested?: NestedScreen): void {
  // `pop` closes the screens over the nested one, and the modals over Home.
  const params = { screen: tabName, ...(nested && { params: { ...nested, pop: true } }) };
  navigationRef.dispatch(CommonActions.navigate('Home', params, { pop: true }));
}

/** Returns whether this screen is visible with these parameters, so that a double tap opens it only once. */
export function isScreenVisible(name: string, params: object = {}): boolean {
  const visibleRoute = getLeafRoute(getRootState());
  return visibleRoute?.name === name && JSON.stringify(visibleRoute.params ?? {}) === JSON.stringify(params);
}

type LeafPush = {
  tabName: RootTabName;
  targetLeafName: string;
  targetParams?: object;
  resolvedPath: string;
};

const STACK_TIMEOUT_MS = 500;

/** Pushes a screen onto a tab's stack as soon as the stack has mounted. */
export function pushTabLeafRouteWhenReady(push: LeafPush): void {
  const { tabName, targetLeafName, targetParams, resolvedPath } = push;
  const startedAt = performance.now();

  const tryToPush = (attempt: number) => {
    const { tabStackKey, tabRouteNames } = getActiveHomeTabContext(getRootState(), tabName);
    if (tabStackKey && tabRouteNames?.includes(targetLeafName)) {
      if (isScreenVisible(targetLeafName, targetParams)) return;
      navigationRef.dispatch({ ...StackActions.push(targetLeafName, targetParams), target: tabStackKey });
      return;
    }
    const elapsed = performance.now() - startedAt;
    if (elapsed < STACK_TIMEOUT_MS) {
      requestAnimationFrame(() => tryToPush(attempt + 1));
      return;
    }
    logSentryBreadcrumb('Tab stack not ready before timeout. Falling back to nested tab nav.', {
      data: { attempt, elapsed, resolvedPath, tabName, targetLeafName },
    });
    navigateToHomeTab(tabName, { screen: targetLeafName, params: targetParams });
  };
  requestAnimationFrame(() => tryToPush(0));
}

type OpenOptions = Destination & {
  path: string;
  /** Closes the tab's screens, except its root. */
  resetsTab?: boolean;
};

/**
 * Opens a screen in its tab, and closes the modals over Home. The root of the visible tab also closes the screens over
 * it; another tab keeps its own.
 */
export function openInTab({ tabName, leafRoute, path, resetsTab }: OpenOptions): void {
  const { name, params = {} } = leafRoute;
  const screen = getTabRoot(tabName);
  const isRoot = name === screen;
  const rootParams = isRoot ? params : {};
  notifyNavigationStart();
  const returnsToRoot = isRoot && tabName === getActiveHomeTabContext(getRootState()).tabName;
  const showsRoot = resetsTab || returnsToRoot || Object.keys(rootParams).length > 0;
  navigateToHomeTab(tabName, showsRoot ? { screen, params: rootParams } : undefined);
  if (isRoot) return;
  pushTabLeafRouteWhenReady({ tabName, targetLeafName: name, targetParams: params, resolvedPath: path });
}
