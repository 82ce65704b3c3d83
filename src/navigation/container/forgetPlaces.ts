import { CommonActions } from '@react-navigation/native';
import { getActiveHomeTabContext, getSelectedRoute } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { isRootTabName, TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';

/**
 * Closes the screens that a customer has left open, in all tabs. Some are web pages, whose addresses tell of orders and
 * e-mail addresses. Only the screen on show stays.
 */
export function forgetPlaces(): void {
  const { homeRoute, tabRoute: shownTab } = getActiveHomeTabContext(getRootState());
  for (const tab of homeRoute?.state?.routes ?? []) {
    if (!tab.state?.key || !isRootTabName(tab.name)) continue;
    const root = TAB_ROOT_ROUTE_BY_TAB[tab.name];
    const shown = tab === shownTab ? getSelectedRoute(tab.state) : undefined;
    const routes = shown && shown.name !== root ? [{ name: root }, shown] : [shown ?? { name: root }];
    navigationRef.dispatch({ ...CommonActions.reset({ routes }), target: tab.state.key });
  }
}
