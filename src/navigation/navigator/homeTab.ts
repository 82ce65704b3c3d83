import { CommonActions, StackActions } from '@react-navigation/native';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import type { RootTabName } from '@/navigation/routes';
import { getActiveHomeTabContext } from './activeTab';

type NestedScreen = { screen: string; params?: object };

/** Selects a tab. Its stack keeps its screens, unless one of them is named too: that one comes to the top. */
export function navigateToHomeTab(tabName: RootTabName, nested?: NestedScreen): void {
  // What lies over the named screen is closed, as is what lies over Home, such as a modal.
  const params = { screen: tabName, ...(nested && { params: { ...nested, pop: true } }) };
  navigationRef.dispatch(CommonActions.navigate('Home', params, { pop: true }));
}

/** A second tap comes from the screen below, while the first one's is on its way. */
export function isOnShow(name: string, params: object = {}): boolean {
  const shown = getLeafRoute(getRootState());
  return shown?.name === name && JSON.stringify(shown.params ?? {}) === JSON.stringify(params);
}

type LeafPush = {
  tabName: RootTabName;
  targetLeafName: string;
  targetParams?: object;
  resolvedPath: string;
};

const STACK_TIMEOUT_MS = 500;

/** Pushes a screen onto a tab's stack, which may have to mount first. */
export function pushTabLeafRouteWhenReady(push: LeafPush): void {
  const { tabName, targetLeafName, targetParams, resolvedPath } = push;
  const startedAt = Date.now();

  const tryToPush = (attempt: number) => {
    const { tabStackKey, tabRouteNames } = getActiveHomeTabContext(getRootState(), tabName);
    if (tabStackKey && tabRouteNames?.includes(targetLeafName)) {
      if (isOnShow(targetLeafName, targetParams)) return;
      navigationRef.dispatch({ ...StackActions.push(targetLeafName, targetParams), target: tabStackKey });
      return;
    }
    const elapsed = Date.now() - startedAt;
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
