import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useIsCovered } from '@framework/ui-kit/state/Layer';
import { openOutside } from '@platform/device/openOutside';
import { isCheckoutOpen } from '@platform/vendors/checkoutSheet';
import { use } from 'react';
import { PageAppContext } from './PageApp';
import { getPageRights, type PageRights } from './pageRights';

export type WayOut = {
  /** The rights of a page at this moment. */
  getRights: (page: string) => PageRights;
  /** Leads from a page to a URL outside of its place, if the page may do so. Fails if no app knows the URL. */
  leave: (url: string, page: string) => Promise<void>;
};

/** The way on which web pages lead to the app's screens and to other apps. */
export function useWayOut(): WayOut {
  const { findLink, follow } = use(PageAppContext);
  const isInSight = use(InViewContext);
  const isCovered = useIsCovered();
  const getRights = (page: string) => getPageRights(page, isInSight && !isCovered() && !isCheckoutOpen());
  return {
    getRights,
    async leave(url, page) {
      const { otherApp, screen } = getRights(page);
      const link = findLink(url) ?? (otherApp ? await openOutside(url) : undefined);
      if (link && screen) follow(link);
    },
  };
}
