import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import type { NavigatorState } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import { forgetPlaces } from './forgetPlaces';
import type { LinkFollower } from './useContainerLinks';
import { type GateState, getDueRoute } from './useGates';

const PASSING = ['StartGate', 'CreateAccountGate', 'LegalWebView', 'ModalHost'];

/** Makes the functions that show a gate once it is due, and Home once no gate is due any more. */
export function createResets({ isInLinkedTab, startOnWaiting }: LinkFollower) {
  let linkedHome: NavigatorState | undefined;
  let lastStatus: string | undefined;
  let isGateWaiting = false;
  /**
   * To be called when the facts have changed. Home starts over, except for a shopper who came by a link: that link's
   * screen is shown, also a second time. When a customer leaves, at most the visible screen stays.
   */
  const resetToDueRoute = (facts: GateState): void => {
    if (!navigationRef.isReady()) return;
    if (lastStatus === 'authenticated' && facts.authStatus === 'unauthenticated') forgetPlaces();
    const dueRoute = getDueRoute(facts);
    const currentRoute = navigationRef.getCurrentRoute()?.name ?? '';
    const home = getRootState()?.routes.find(({ name }) => name === 'Home');
    // Signing in closes the modal in which it was done. A member's record that comes late leaves open what lies over Home.
    const isKept = currentRoute === 'ModalHost' && home && facts.authStatus === lastStatus;
    lastStatus = facts.authStatus;
    isGateWaiting = dueRoute !== 'Home' && currentRoute === 'ModalHost';
    const isRightPlace =
      dueRoute === 'Home'
        ? isKept || !PASSING.includes(currentRoute)
        : [dueRoute, 'ModalHost'].includes(currentRoute);
    if (isRightPlace) return;
    logSentryBreadcrumb(`[AppNavigation] Reset -> ${dueRoute}`, {
      category: 'navigation',
      type: 'navigation',
      data: { ...facts, currentRoute },
    });
    if (home) linkedHome = isInLinkedTab(home) ? { routes: [home] } : undefined;
    const linked = dueRoute === 'Home' ? (linkedHome ?? startOnWaiting()) : undefined;
    navigationRef.resetRoot(linked ?? { routes: [{ name: dueRoute }] });
  };
  return {
    resetToDueRoute,
    /** To be called when the route has changed. A gate that became due during a modal comes once that has closed. */
    resetAfterModal: (facts: GateState): void => {
      if (isGateWaiting) resetToDueRoute(facts);
    },
  };
}
