import { showToast } from '@/components/ui/showToast/showToast';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';

/** Says that something is not as the shopper wanted it, where no line of the bag can say so itself. */
export function tellFailure(error: unknown): void {
  showToast({ type: 'error', text2: i18n.string(keys.cart.changeFailed) });
  logError(error);
}
