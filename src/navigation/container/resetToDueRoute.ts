import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import type { RouteState } from '@/navigation/linking/navigatorState';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import type { LinkFollower } from './linkFollower';
import { type GateFacts, getDueRoute } from './useGates';

const PASSING = ['StartGate', 'CreateAccountGate', 'LegalWebView', 'ModalHost'];

/**
 * Gives what puts a gate that has come due in place of everything, and Home in place of a gate that is no longer due.
 * Home begins anew then, except for a shopper who came by a link: they find the linked screen again.
 */
export function createResetToDueRoute({ isInLinkedTab }: LinkFollower): (facts: GateFacts) => void {
  let linkedHome: RouteState | undefined;
  return (facts) => {
    if (!navigationRef.isReady()) return;
    const dueRoute = getDueRoute(facts);
    const currentRoute = navigationRef.getCurrentRoute()?.name ?? '';
    const isRightPlace =
      dueRoute === 'Home' ? !PASSING.includes(currentRoute) : [dueRoute, 'ModalHost'].includes(currentRoute);
    if (isRightPlace) return;
    logSentryBreadcrumb(`[AppNavigation] Reset -> ${dueRoute}`, {
      category: 'navigation',
      type: 'navigation',
      data: { ...facts, currentRoute },
    });
    const home = getRootState()?.routes.find(({ name }) => name === 'Home');
    if (home) linkedHome = isInLinkedTab(home) ? home : undefined;
    const next = (dueRoute === 'Home' && linkedHome) || { name: dueRoute };
    navigationRef.resetRoot({ index: 0, routes: [next] });
  };
}
