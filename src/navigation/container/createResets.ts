import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import type { NavigatorState } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { forgetPlaces } from './forgetPlaces';
import type { LinkFollower } from './useContainerLinks';
import { type GateState, getDueRoute } from './useGates';

const PASSING = ['StartGate', 'CreateAccountGate', 'LegalWebView', 'ModalHost'];

/** Creates the functions that show a gate when it is due, and Home when no gate is due any more. */
export function createResets({ isInLinkedTab, startOnWaiting }: LinkFollower) {
  let linkedHome: NavigatorState | undefined;
  let lastStatus: string | undefined;
  let isGateWaiting = false;
  /**
   * Call it when the state has changed. Home is reset, unless the shopper came by a link: that link's screen is then
   * shown, even a second time. When a customer leaves, at most the visible screen stays.
   */
  const resetToDueRoute = (state: GateState): void => {
    if (!navigationRef.isReady()) return;
    if (lastStatus === 'authenticated' && state.authStatus === 'unauthenticated') forgetPlaces();
    const dueRoute = getDueRoute(state);
    const currentRoute = navigationRef.getCurrentRoute()?.name ?? '';
    const home = getRootState()?.routes.find(({ name }) => name === 'Home');
    // Signing in closes the modal in which it was done. A late member's record doesn't close the screens over Home.
    const isKept = currentRoute === 'ModalHost' && home && state.authStatus === lastStatus;
    lastStatus = state.authStatus;
    isGateWaiting = dueRoute !== 'Home' && currentRoute === 'ModalHost';
    const isRightPlace =
      dueRoute === 'Home'
        ? isKept || !PASSING.includes(currentRoute)
        : [dueRoute, 'ModalHost'].includes(currentRoute);
    if (isRightPlace) return;
    logSentryBreadcrumb(`[AppNavigation] Reset -> ${dueRoute}`, {
      category: 'navigation',
      type: 'navigation',
      data: { ...state, currentRoute },
    });
    if (home) linkedHome = isInLinkedTab(home) ? { routes: [home] } : undefined;
    const linked = dueRoute === 'Home' ? (linkedHome ?? startOnWaiting()) : undefined;
    navigationRef.resetRoot(linked ?? { routes: [{ name: dueRoute }] });
  };
  return {
    resetToDueRoute,
    /** Call it when the route has changed. A gate that became due during a modal appears after that has closed. */
    resetAfterModal: (state: GateState): void => {
      if (isGateWaiting) resetToDueRoute(state);
    },
  };
}
