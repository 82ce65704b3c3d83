import { deepLinkManager, getLaunchLink, onAppActive, onLink } from '@platform/device/links';
import { emitCheckoutEvent, isCheckoutPaid, onCheckoutEvent } from '@platform/vendors/checkoutEvents';
import { dismissCheckout } from '@platform/vendors/checkoutSheet';
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';
import { logError } from '@/core/logging/console';
import { refetchStaleData } from '@/core/query/resume';
import { APP_SCHEME } from '@/navigation/linking/pathText';
import { navigationRef } from '@/navigation/navigationRef';
import { markQueriesStale } from '@/state/query/invalidateQueries';
import { handleIncomingLink, type LinkListener, openInExternalWebView } from './handleIncomingLink';
import { hideAuthorization } from './linkParts';
import { waitForNavigationReady } from './readiness';
import { consumeSavedLink } from './waitingLink';

export type DeepLinks = {
  /** The link that the app was launched with, as an internal URL. */
  getInitialURL: () => Promise<string | undefined>;
  /** Sends every further link to the listener. Returns the function that unsubscribes. */
  subscribe: (listener: LinkListener) => () => void;
  /** Follows a link on a web page in the app, such as the checkout, but never to another checkout. */
  followPageLink: (link: string) => void;
  /** Checks for a link that arrived while there was no listener. */
  checkPendingDeepLink: () => Promise<void>;
};

/**
 * Closes a checkout that only shows its thank-you page. The "close" event follows after the next frame, in which the
 * link's screen opens: otherwise the confirmation of a paid drawing entry would replace that screen.
 */
function closePaidCheckout(): void {
  if (!isCheckoutPaid()) return;
  dismissCheckout().catch(logError);
  requestAnimationFrame(() => requestAnimationFrame(() => emitCheckoutEvent('close', undefined)));
}

function createDeepLinks(dispatch: Dispatch): DeepLinks {
  let listener: LinkListener | undefined;
  let isInitialLinkResolved = false;
  let isChecking = false;
  let initialLink: Promise<unknown> = Promise.resolve();

  const follow = async (link: string, onInternalUrl: LinkListener) => {
    if (!navigationRef.isReady()) await waitForNavigationReady();
    // The link may come from a notification about a change, such as a win or a parcel.
    markQueriesStale(['vosk']);
    closePaidCheckout();
    if (!(await handleIncomingLink(link, onInternalUrl, dispatch)))
      openInExternalWebView(link, onInternalUrl);
    setTimeout(refetchStaleData);
  };

  const resolveInitialLink = async () => {
    const saved = consumeSavedLink().catch(() => undefined);
    const link =
      (await deepLinkManager.consumePendingDeepLinkURL()) ?? (await getLaunchLink()) ?? (await saved);
    if (isInitialLinkResolved || !link) return undefined;
    isInitialLinkResolved = true;
    let internalUrl: string | undefined;
    const collect: LinkListener = (receivedUrl) => {
      internalUrl = receivedUrl;
    };
    if (await handleIncomingLink(link, collect, dispatch)) return internalUrl;
    const redactedLink = hideAuthorization(link);
    if (redactedLink.startsWith(APP_SCHEME)) return redactedLink;
    openInExternalWebView(link, collect);
    return internalUrl;
  };

  const checkPendingDeepLink = async () => {
    const onInternalUrl = listener;
    if (isChecking || !onInternalUrl) return;
    isChecking = true;
    try {
      // The launch checks for the same pending link, which must be followed only once.
      await initialLink;
      const link = await deepLinkManager.consumePendingDeepLinkURL();
      if (link) await follow(link, onInternalUrl);
    } catch (error) {
      logError(error);
    } finally {
      isChecking = false;
    }
  };

  const followPageLink = (link: string) => {
    closePaidCheckout();
    if (listener) void handleIncomingLink(link, listener, dispatch, false);
  };

  return {
    getInitialURL: () => {
      const pendingLink = resolveInitialLink();
      initialLink = pendingLink.catch(() => undefined);
      return pendingLink;
    },
    subscribe: (onInternalUrl) => {
      listener = onInternalUrl;
      const unsubscribers = [
        onLink((link) => void follow(link, onInternalUrl).catch(logError)),
        onCheckoutEvent('appLink', followPageLink),
      ];
      checkPendingDeepLink();
      return () => {
        if (listener === onInternalUrl) listener = undefined;
        for (const unsubscribe of unsubscribers) unsubscribe();
      };
    },
    followPageLink,
    checkPendingDeepLink,
  };
}

/** Returns the links from outside the app. */
export function useDeepLink(): DeepLinks {
  const dispatch = useDispatch();
  const [deepLinks] = useState(() => createDeepLinks(dispatch));
  useEffect(() => onAppActive(deepLinks.checkPendingDeepLink), [deepLinks]);
  return deepLinks;
}
