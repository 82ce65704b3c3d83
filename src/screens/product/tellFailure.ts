import { showToast } from '@/components/ui/showToast/showToast';
import { logError } from '@/core/logging/console';
import { SessionOver } from '@/core/session/session';
import { i18n, keys } from '@/i18n/i18n';

/** Says that a change of the favourites or the bag was not made, where nothing on the screen can say so itself. */
export function tellFailure(error: unknown): void {
  logError(error);
  // Whoever has signed out meanwhile would take it for the sign-out that failed.
  if (error instanceof SessionOver) return;
  showToast({ type: 'error', text2: i18n.string(keys.cart.changeFailed) });
}
