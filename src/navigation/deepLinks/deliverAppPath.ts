import { getActiveRootTabName } from '@/navigation/linking/getActiveRootTabName';
import { parsePathToTabTarget } from '@/navigation/navigator/parsePath';
import { isSharedRouteName, TAB_ROOT_PATH_BY_TAB, TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';
import { toInternalUrl } from './linkParts';

/** Receives links as internal URLs, and shows their screens one above the other. */
export type LinkListener = (...internalUrls: string[]) => void;

/** Opens a path with its tab's root screen below it, so that the shopper can go back. */
export function deliverAppPath(listener: LinkListener, pathWithQuery: string): void {
  const { leafRoute, tabName } = parsePathToTabTarget(pathWithQuery) ?? {};
  const link = toInternalUrl(pathWithQuery);
  const isRoot = !tabName || !leafRoute || leafRoute.name === TAB_ROOT_ROUTE_BY_TAB[tabName];
  if (isRoot || (isSharedRouteName(leafRoute.name) && getActiveRootTabName())) listener(link);
  else listener(toInternalUrl(TAB_ROOT_PATH_BY_TAB[tabName]), link);
}
