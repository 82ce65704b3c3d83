import { CommonActions } from '@react-navigation/native';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { createStateForWaitingLink, isInLinkedTab } from '@/navigation/deepLinks/linkedScreens';
import {
  getActiveHomeTabContext,
  getSelectedRoute,
  type NavigatorState,
  type RouteState,
} from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { getTabRoot, getTabRoute, isRootTabName, type ScreenName } from '@/navigation/routes';
import { type GateState, getDueRoute } from './useGates';

/** The screens of web pages. A checkout has its own screens. */
const WEB_PAGES: readonly (ScreenName | undefined)[] = ['CorlaWebView', 'ExternalWebView', 'LoyaltyWebView'];

const isWebPage = ({ name }: RouteState): boolean => WEB_PAGES.includes(getTabRoute(name)?.screen);

/**
 * Closes the screens that a customer has left open, in all tabs. Only the visible one stays, unless it is a web page:
 * its URL may contain orders and e-mail addresses.
 */
function closeScreens(): void {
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

const TEMPORARY_ROUTES = ['StartGate', 'CreateAccountGate', 'LegalWebView', 'ModalHost'];

/** Creates the functions that show a gate when it is due, and Home when no gate is due any more. */
export function createResets() {
  let linkedHome: NavigatorState | undefined;
  let lastStatus: string | undefined;
  let isGateWaiting = false;
  /**
   * Call it when the state has changed. Resets Home, but opens the link's screen again for shoppers who came from a
   * link. After a sign-out, at most the visible screen stays.
   */
  const resetToDueRoute = (state: GateState): void => {
    if (!navigationRef.isReady()) return;
    if (lastStatus === 'authenticated' && state.authStatus === 'unauthenticated') closeScreens();
    const dueRoute = getDueRoute(state);
    const currentRoute = navigationRef.getCurrentRoute()?.name ?? '';
    const home = getRootState()?.routes.find(({ name }) => name === 'Home');
    // A sign-in closes the modals, such as the login. A customer record that loads later must not close those over
    // Home.
    const isModalOverHome = currentRoute === 'ModalHost' && home && state.authStatus === lastStatus;
    lastStatus = state.authStatus;
    isGateWaiting = dueRoute !== 'Home' && currentRoute === 'ModalHost';
    const isRouteAllowed =
      dueRoute === 'Home'
        ? isModalOverHome || !TEMPORARY_ROUTES.includes(currentRoute)
        : [dueRoute, 'ModalHost'].includes(currentRoute);
    if (isRouteAllowed) return;
    logSentryBreadcrumb(`[AppNavigation] Reset -> ${dueRoute}`, {
      category: 'navigation',
      type: 'navigation',
      data: { ...state, currentRoute },
    });
    if (home) linkedHome = isInLinkedTab(home) ? { routes: [home] } : undefined;
    const linkedState = dueRoute === 'Home' ? (linkedHome ?? createStateForWaitingLink()) : undefined;
    navigationRef.resetRoot(linkedState ?? { routes: [{ name: dueRoute }] });
  };
  return {
    resetToDueRoute,
    /** Call it when the route has changed. A gate that became due during a modal appears after the modal. */
    resetAfterModal: (state: GateState): void => {
      if (isGateWaiting) resetToDueRoute(state);
    },
  };
}
