import { getActiveRootTabName } from '@/navigation/linking/getActiveRootTabName';
import { parsePathToTabTarget } from '@/navigation/navigator/parsePath';
import { isSharedRouteName, TAB_ROOT_PATH_BY_TAB, TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';
import { toInternalUrl } from './linkParts';

/** Takes a link in the app's own form and shows its screen. */
export type LinkListener = (internalUrl: string) => void;

/**
 * Opens a path over something to go back to: the root of its tab, or what the shopper looks at, if the path leads to a
 * screen that every tab has.
 */
export function deliverAppPath(listener: LinkListener, pathWithQuery: string): void {
  const { leafRoute, tabName } = parsePathToTabTarget(pathWithQuery) ?? {};
  const deliver = () => listener(toInternalUrl(pathWithQuery));
  const isRoot = !tabName || !leafRoute || leafRoute.name === TAB_ROOT_ROUTE_BY_TAB[tabName];
  if (isRoot || (isSharedRouteName(leafRoute.name) && getActiveRootTabName())) {
    deliver();
    return;
  }
  listener(toInternalUrl(TAB_ROOT_PATH_BY_TAB[tabName]));
  requestAnimationFrame(deliver);
}
