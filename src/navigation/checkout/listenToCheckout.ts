import { onCheckoutEvent } from '@platform/vendors/checkoutSheet';
import { logSentryError } from '@/core/logging/crashReports';
import type { AppStore } from '@/state/store';

/** Loaded at the first checkout event, to keep the start small. */
const loadReactions = () => import('./reactions');

/** Wraps a handler of checkout events: its failures are reported under the given name, and not thrown. */
const reporting =
  <T>(name: string, react: (details: T) => Promise<void>) =>
  (details: T): void =>
    void react(details).catch((error) => logSentryError(error, name));

/** Handles the checkout's events while the app runs. Returns the function that stops it. */
export function listenToCheckout(store: AppStore): () => void {
  const stops = [
    onCheckoutEvent(
      'close',
      reporting('checkout-close', async () => (await loadReactions()).followClose(store)),
    ),
    onCheckoutEvent(
      'completed',
      reporting('checkout-completed', async (event) =>
        (await loadReactions()).followCompletion(store, event),
      ),
    ),
    onCheckoutEvent(
      'error',
      reporting('checkout-error-handler', async (error) =>
        (await loadReactions()).followError(store.dispatch, error),
      ),
    ),
  ];
  return () => stops.forEach((stop) => void stop());
}
