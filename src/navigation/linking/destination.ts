import { getRootState } from '@/navigation/navigationRef';
import { getRouteInTab, type RootTabName } from '@/navigation/routes';
import { matchPath } from './matchPath';
import { getActiveHomeTabContext, type RouteState } from './navigatorState';
import { normalizeLegacyPath } from './normalizeLegacyPath';
import { APP_SCHEME } from './pathText';

/** The target of a path: a tab, and the screen in it with its parameters. */
export type Destination = { tabName: RootTabName; leafRoute: RouteState };

const SCHEME = new RegExp(`^${APP_SCHEME}`, 'i');

/**
 * Returns the target of a path, or undefined if no screen has this path. A shared screen opens in the selected tab. The
 * path may start with the app's scheme.
 */
export function parsePathToTabTarget(path: string): Destination | undefined {
  const match = matchPath(normalizeLegacyPath(path.trim().replace(SCHEME, '')));
  if (!match) return undefined;
  const { tabName } = getActiveHomeTabContext(getRootState());
  const { name, tab } = getRouteInTab(match.route, tabName);
  return { tabName: tab, leafRoute: { name, params: match.params } };
}
