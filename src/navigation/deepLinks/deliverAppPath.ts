import { parsePathToTabTarget } from '@/navigation/navigator/parsePath';
import { TAB_ROOT_PATH_BY_TAB, TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';
import { toInternalUrl } from './linkParts';

/** Receives a link as an internal URL, and shows its screen. */
export type LinkListener = (internalUrl: string) => void;

/** Opens a path with its tab's root screen below it, so that the shopper can go back. */
export function deliverAppPath(listener: LinkListener, pathWithQuery: string): void {
  const target = parsePathToTabTarget(pathWithQuery);
  const deliver = () => listener(toInternalUrl(pathWithQuery));
  if (!target?.leafRoute || target.leafRoute.name === TAB_ROOT_ROUTE_BY_TAB[target.tabName]) {
    deliver();
    return;
  }
  listener(toInternalUrl(TAB_ROOT_PATH_BY_TAB[target.tabName]));
  requestAnimationFrame(deliver);
}
