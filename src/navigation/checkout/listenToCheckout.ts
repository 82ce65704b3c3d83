import { onCheckoutEvent } from '@platform/checkoutSheet';
import { logSentryError } from '@/core/logging/crashReports';
import type { Dispatch } from '@/core/store/actionTypes';

/** What follows a checkout comes with the first one. */
const loadReactions = () => import('./reactions');

/** No failure reaches the sheet; each is reported under the name of what failed. */
const reporting =
  <T>(name: string, react: (details: T) => Promise<void>) =>
  (details: T): void =>
    void react(details).catch((error) => logSentryError(error, name));

/** Follows the checkout's events as long as the app runs. Gives the function that ends it. */
export function listenToCheckout(dispatch: Dispatch): () => void {
  const stops = [
    onCheckoutEvent(
      'close',
      reporting('checkout-close', async () => (await loadReactions()).followClose(dispatch)),
    ),
    onCheckoutEvent(
      'completed',
      reporting('checkout-completed', async (event) =>
        (await loadReactions()).followCompletion(dispatch, event),
      ),
    ),
    onCheckoutEvent(
      'error',
      reporting('checkout-error-handler', async (error) =>
        (await loadReactions()).followError(dispatch, error),
      ),
    ),
  ];
  return () => stops.forEach((stop) => void stop());
}
