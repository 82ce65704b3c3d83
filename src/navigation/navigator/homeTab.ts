import { CommonActions, StackActions } from '@react-navigation/native';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import type { RootTabName } from '@/navigation/routes';
import { getActiveHomeTabContext } from './activeTab';

type NestedScreen = { screen: string; params?: object };

/** Selects a tab, whose stack keeps its screens. A nested screen is brought to the top. */
export function navigateToHomeTab(tabName: RootTabName, nested?: NestedScreen): void {
  // `pop` closes the screens over the nested one, and the modals over Home.
  const params = { screen: tabName, ...(nested && { params: { ...nested, pop: true } }) };
  navigationRef.dispatch(CommonActions.navigate('Home', params, { pop: true }));
}

/**
 * Whether this screen is visible with these parameters. After a double tap, the second press must not open it again.
 */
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

/** Pushes a screen onto a tab's stack, once that has mounted. */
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
