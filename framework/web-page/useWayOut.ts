import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useIsCovered } from '@framework/ui-kit/state/Layer';
import { openOutside } from '@platform/device/openOutside';
import { isCheckoutOpen } from '@platform/vendors/checkoutSheet';
import { use } from 'react';
import { PageAppContext } from './PageApp';
import { getPageRights, type PageRights } from './pageRights';

export type WayOut = {
  /** Returns the current rights of a page. */
  getRights: (page: string) => PageRights;
  /** Opens a URL in the app or in another app, if the page may do so. Rejects if no app can open it. */
  leave: (url: string, page: string) => Promise<void>;
};

/** Opens links of web pages in the app's screens and in other apps. */
export function useWayOut(): WayOut {
  const { findLink, follow } = use(PageAppContext);
  const isInView = use(InViewContext);
  const isCovered = useIsCovered();
  const getRights = (page: string) => getPageRights(page, isInView && !isCovered() && !isCheckoutOpen());
  return {
    getRights,
    async leave(url, page) {
      const { otherApp, screen } = getRights(page);
      const link = findLink(url) ?? (otherApp ? await openOutside(url) : undefined);
      if (link && screen) follow(link);
    },
  };
}
