import { CommonActions, StackActions } from '@react-navigation/native';
import type { Destination } from '@/navigation/linking/destination';
import {
  getActiveHomeTabContext,
  getSelectedRoute,
  type NavigatorState,
  type RouteState,
} from '@/navigation/linking/navigatorState';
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

type NestedScreen = {
  screen: string;
  params?: object;
  /** Closes the screens over it, if it is open. */
  pop?: true;
  /** False to open the tab's root below it, if the tab's stack has not mounted yet. */
  initial?: false;
};

/** Selects a tab, and closes the modals over Home. Without `nested`, the tab's stack stays as it is. */
function selectTab(tabName: RootTabName, nested?: NestedScreen): void {
  const params = { screen: tabName, params: nested };
  navigationRef.dispatch(CommonActions.navigate('Home', params, { pop: true }));
}

/** Pushes a screen onto a tab's stack. A double tap opens it only once. */
export function pushOnce({ key: target, ...stack }: NavigatorState, { name, params = {} }: RouteState): void {
  const top = getSelectedRoute(stack);
  const isOpen = top?.name === name && JSON.stringify(top.params ?? {}) === JSON.stringify(params);
  if (!isOpen) navigationRef.dispatch({ ...StackActions.push(name, params), target });
}

type OpenOptions = Destination & {
  /** Closes the tab's screens, except its root. */
  resetsTab?: boolean;
};

/**
 * Opens a screen in its tab, and closes the modals over Home. The root of the visible tab also closes the screens over
 * it; another tab keeps its own.
 */
export function openInTab({ tabName, leafRoute, resetsTab }: OpenOptions): void {
  const { name: screen, params = {} } = leafRoute;
  notifyNavigationStart();
  if (screen === getTabRoot(tabName)) {
    const isSelected = tabName === getActiveHomeTabContext(getRootState()).tabName;
    const showsRoot = resetsTab || isSelected || Object.keys(params).length > 0;
    selectTab(tabName, showsRoot ? { screen, params, pop: true } : undefined);
    return;
  }
  const getTabStack = () => getActiveHomeTabContext(getRootState(), tabName).tabStack;
  const hasStack = getTabStack() !== undefined;
  selectTab(tabName, hasStack ? undefined : { screen, params, initial: false });
  // One frame later. Together with the change of tabs, deep screens would not notice it, and keep their content.
  requestAnimationFrame(() => {
    const tabStack = getTabStack();
    // A new stack already shows the screen, unless `remountScreens` has restored its previous ones.
    if (tabStack) pushOnce(tabStack, leafRoute);
  });
}
