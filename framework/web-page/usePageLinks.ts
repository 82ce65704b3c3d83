import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useIsCovered } from '@framework/ui-kit/state/OverlayTracker';
import { openInOtherApp } from '@platform/device/openInOtherApp';
import { isCheckoutOpen } from '@platform/vendors/checkoutSheet';
import { use } from 'react';
import { getPageRights, type PageRights } from './pageRights';
import { WebPageActionsContext } from './WebPageActions';

type PageLinks = {
  /** Returns the current rights of a page. */
  getRights: (pageUrl: string) => PageRights;
  /** Opens a URL in the app or in another app, if the page may do so. Rejects if no app can open it. */
  openLink: (url: string, pageUrl: string) => Promise<void>;
};

/** Opens links of web pages in the app's screens and in other apps. */
export function usePageLinks(): PageLinks {
  const { findAppLink, openAppLink } = use(WebPageActionsContext);
  const isInView = use(InViewContext);
  const isCovered = useIsCovered();
  const getRights = (pageUrl: string) =>
    getPageRights(pageUrl, isInView && !isCovered() && !isCheckoutOpen());
  return {
    getRights,
    async openLink(url, pageUrl) {
      if (!getRights(pageUrl).canOpenLinks) return;
      const link = findAppLink(url) ?? (await openInOtherApp(url));
      if (link) openAppLink(link);
    },
  };
}
