import { getLaunchLink, onLink } from '@platform/device/links';
import { emitCheckoutEvent, isCheckoutPaid, onCheckoutEvent } from '@platform/vendors/checkoutEvents';
import { dismissCheckout } from '@platform/vendors/checkoutSheet';
import { logError } from '@/core/logging/console';
import { refetchStaleData } from '@/core/query/resume';
import { APP_SCHEME } from '@/navigation/linking/pathText';
import { markQueriesStale } from '@/state/query/invalidateQueries';
import { handleIncomingLink, resolveToWebPage } from './handleIncomingLink';
import { openLinkedScreen } from './linkedScreens';
import { consumeSavedLink } from './waitingLink';

/** Shows a link that failed as a web page. The app's own links, such as a sign-in's, have none. */
function showAsWebPage(link: string): void {
  if (!link.startsWith(APP_SCHEME)) openLinkedScreen(resolveToWebPage(link));
}

/** Follows the link that the app was launched with. Its screen waits for the navigator. */
export async function followLaunchLink(): Promise<void> {
  const saved = consumeSavedLink().catch(() => undefined);
  const link = (await getLaunchLink()) ?? (await saved);
  if (link && !(await handleIncomingLink(link))) showAsWebPage(link);
}

/**
 * Closes a checkout that only shows its thank-you page. The "close" event follows after the next frame, in which the
 * link's screen opens: otherwise the confirmation of a paid drawing entry would replace that screen.
 */
function closePaidCheckout(): void {
  if (!isCheckoutPaid()) return;
  dismissCheckout().catch(logError);
  requestAnimationFrame(() => requestAnimationFrame(() => emitCheckoutEvent('close', undefined)));
}

async function followLink(link: string): Promise<void> {
  // The link may come from a notification about a change, such as a win or a parcel.
  markQueriesStale(['vosk']);
  closePaidCheckout();
  if (!(await handleIncomingLink(link))) showAsWebPage(link);
  setTimeout(refetchStaleData);
}

/** Follows a link on a web page in the app, such as the checkout, but never to another checkout. */
export function followPageLink(link: string): void {
  closePaidCheckout();
  void handleIncomingLink(link, false);
}

/** Follows the links that arrive while the app runs. Returns the function that unsubscribes. */
export function followLinks(): () => void {
  const unsubscribers = [
    onLink((link) => void followLink(link).catch(logError)),
    onCheckoutEvent('appLink', followPageLink),
  ];
  return () => unsubscribers.forEach((unsubscribe) => void unsubscribe());
}
