import { CommonActions } from '@react-navigation/native';
import {
  getActiveHomeTabContext,
  getSelectedRoute,
  type RouteState,
} from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getTabRoot, getTabRoute, isRootTabName } from '@/navigation/routes';

/** The screens of web pages. A checkout has its own screens. */
const WEB_PAGES = ['CorlaWebView', 'ExternalWebView', 'LoyaltyWebView'] as const;

const isWebPage = ({ name }: RouteState): boolean =>
  WEB_PAGES.some((screen) => screen === getTabRoute(name)?.screen);

/**
 * Closes the screens that a customer has left open, in all tabs. Only the visible one stays, unless it is a web page:
 * its URL may contain orders and e-mail addresses.
 */
export function closeScreens(): void {
  const { homeRoute, tabRoute: visibleTab } = getActiveHomeTabContext(getRootState());
  for (const tab of homeRoute?.state?.routes ?? []) {
    if (!tab.state?.key || !isRootTabName(tab.name)) continue;
    const root = { name: getTabRoot(tab.name) };
    const visibleRoute = tab === visibleTab ? getSelectedRoute(tab.state) : undefined;
    const remainingRoute = !visibleRoute || isWebPage(visibleRoute) ? root : visibleRoute;
    const routes = remainingRoute.name === root.name ? [remainingRoute] : [root, remainingRoute];
    navigationRef.dispatch({ ...CommonActions.reset({ routes }), target: tab.state.key });
  }
}
