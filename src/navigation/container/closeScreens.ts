import { CommonActions } from '@react-navigation/native';
import {
  getActiveHomeTabContext,
  getSelectedRoute,
  type RouteState,
} from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getTabRoot, getTabRoute, isRootTabName, type ScreenName } from '@/navigation/routes';

/** The screens of web pages. A checkout has its own screens. */
const WEB_PAGES: readonly (ScreenName | undefined)[] = ['CorlaWebView', 'ExternalWebView', 'LoyaltyWebView'];

const isWebPage = ({ name }: RouteState): boolean => WEB_PAGES.includes(getTabRoute(name)?.screen);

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
