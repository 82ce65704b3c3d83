import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { navigationRef } from '@/navigation/navigationRef';
import { type GateFacts, getDueRoute } from './useGates';

const PASSING = ['StartGate', 'CreateAccountGate', 'LegalWebView', 'ModalHost'];

/** Puts a gate that has come due in place of everything, and Home in place of a gate that is no longer due. */
export function resetToDueRoute(facts: GateFacts): void {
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
  navigationRef.resetRoot({ index: 0, routes: [{ name: dueRoute }] });
}
