import { CommonActions, StackActions } from '@react-navigation/native';
import { getActiveHomeTabContext } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getTabRoot, type RootTabName } from '@/navigation/routes';

/**
 * Shows a tab's root screen, even if a link has opened the tab without one. Returns false if it was already visible.
 */
export function returnToRoot(tabName: RootTabName): boolean {
  const { tabRoute, tabStackKey: target } = getActiveHomeTabContext(getRootState(), tabName);
  const routes = tabRoute?.state?.routes;
  if (!target || !routes) return false;
  const rootRoute = getTabRoot(tabName);
  if (routes[0]?.name !== rootRoute) {
    navigationRef.dispatch({ ...CommonActions.reset({ index: 0, routes: [{ name: rootRoute }] }), target });
    return true;
  }
  if (routes.length === 1) return false;
  navigationRef.dispatch({ ...StackActions.popToTop(), target });
  return true;
}
