import { parsePathToTabTarget } from '@/navigation/navigator/parsePath';
import { TAB_ROOT_PATH_BY_TAB, TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';
import { toInternalUrl } from './linkParts';

/** Takes a link in the app's own form and shows its screen. */
export type LinkListener = (internalUrl: string) => void;

/** Opens a path, with the root of its tab below it, so that there is something to go back to. */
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
