import { onCheckoutEvent } from '@platform/vendors/checkoutSheet';
import { logSentryError } from '@/core/logging/crashReports';

/** Loaded at the first checkout event, to keep the start small. */
const loadHandlers = () => import('./checkoutHandlers');

/** Wraps a handler of checkout events, so that its failures are reported under this name. */
const withReport =
  <T>(name: string, handle: (details: T) => Promise<void>) =>
  (details: T): void =>
    void handle(details).catch((error) => logSentryError(error, name));

/** Handles the checkout's events while the app runs. Returns the function that unsubscribes. */
export function listenToCheckout(): () => void {
  const unsubscribers = [
    onCheckoutEvent(
      'close',
      withReport('checkout-close', async () => (await loadHandlers()).handleClose()),
    ),
    onCheckoutEvent(
      'completed',
      withReport('checkout-completed', async (event) => (await loadHandlers()).handleCompletion(event)),
    ),
    onCheckoutEvent(
      'error',
      withReport('checkout-error-handler', async (error) => (await loadHandlers()).handleError(error)),
    ),
  ];
  return () => unsubscribers.forEach((unsubscribe) => void unsubscribe());
}
