import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { isAndroid } from '@/core/constants';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { getFeedIndex } from '@/navigation/feedIndex';
import { dropLeadingSlashes } from '@/navigation/linking/pathText';
import { TAB_PATTERNS } from '@/navigation/linking/patterns';
import { isRootTabName, SHARED_PATH_PREFIXES } from '@/navigation/routes';

/** The look of the tab bar and the status bar over a screen, by the screen's path. */

const DARK_MODE_ROUTE_PATHS = new Set([
  '/account/friendsAndFamily',
  '/account/discountBenefits',
  '/account/my-preferences',
  '/account/orders',
  '/id/achievements',
  '/id/earlyAccess',
  '/id/exclusiveAccess',
  '/id/exclusiveContent',
  '/id/external',
  '/id/linkAccounts',
  '/id/moments',
  '/id/loyalty',
  '/id/myicons',
  '/id/nibbet/punchCard',
  '/loyalty',
]);

const DARK_MODE_ROUTE_PREFIXES = ['/account/order', '/id/discover/', '/id/moment/', '/id/myicons/'];

const ABSOLUTE_TAB_BAR_ROOTS = new Set<string>([...SHARED_PATH_PREFIXES, 'id']);
const ABSOLUTE_TAB_BAR_SCREENS = new Set(['PDP', 'pindex', 'query']);

type Path = string | undefined;

/** Reduces a path to one leading slash, without trailing slashes, query and fragment. */
function normalizeRoutePath(text: Path): Path {
  if (!text) return undefined;
  const [bare = ''] = text.split(/[?#]/);
  return `/${dropLeadingSlashes(bare).replace(/\/+$/, '')}`;
}

const feedParams = g.properties({ discoverFeedTabIndex: g.unknown(), initialTabIndex: g.unknown() });
const FOR_YOU_INDEX = 1;

/** The path of the home's selected feed: each of its two feeds has its own. */
function getDiscoverHomePath(params: unknown): string {
  const { discoverFeedTabIndex, initialTabIndex } = validate(params, feedParams) ?? {};
  const index = [discoverFeedTabIndex, initialTabIndex].find(g.number());
  return index === FOR_YOU_INDEX ? '/for-you' : '/discover';
}

type ChildRoute = { tabRouteName: string; routeName?: string; params?: unknown };

/** The pattern of a screen's path in a tab, such as "/shop/PDP/:id". */
export function getTabChildRoutePath({ tabRouteName, routeName, params }: ChildRoute): Path {
  if (!routeName || !isRootTabName(tabRouteName)) return undefined;
  if (routeName === 'DiscoverHome' && tabRouteName === 'DiscoverTab') return getDiscoverHomePath(params);
  return normalizeRoutePath(TAB_PATTERNS[tabRouteName].screens[routeName]);
}

export const isTransparentRoute = (path: Path): boolean => normalizeRoutePath(path) === '/discover';

export function shouldApplyDarkMode(path: Path): boolean {
  const bare = normalizeRoutePath(path);
  if (!bare) return false;
  return (
    DARK_MODE_ROUTE_PATHS.has(bare) || DARK_MODE_ROUTE_PREFIXES.some((prefix) => bare.startsWith(prefix))
  );
}

/** Whether a screen extends under the tab bar and keeps its own space above it. */
export function shouldUseAbsoluteTabBar(path: Path): boolean {
  const [root, ...below] = (normalizeRoutePath(path) ?? '').split('/').filter(Boolean);
  if (!root || !ABSOLUTE_TAB_BAR_ROOTS.has(root)) return false;
  const screen = below[0] === 'id' ? below[1] : below[0];
  return screen !== undefined && ABSOLUTE_TAB_BAR_SCREENS.has(screen);
}

const isDarkBelow = (path: Path): boolean => isTransparentRoute(path) || shouldApplyDarkMode(path);

/** Makes the status bar's icons dark, unless the screen is dark. */
export const getAndroidRouteStatusBarStyleOptions = (path: Path): NativeStackNavigationOptions =>
  isAndroid && !isDarkBelow(path) ? { statusBarStyle: 'dark' } : {};

/** Whether a route's screen is dark and needs light icons on the bars. */
export function isDarkRoute({ name, params }: { name: string; params?: object }): boolean {
  // Links give the feed's number as text.
  const feed = { discoverFeedTabIndex: getFeedIndex(params) };
  return Object.keys(TAB_PATTERNS).some((tabRouteName) =>
    isDarkBelow(getTabChildRoutePath({ tabRouteName, routeName: name, params: feed })),
  );
}
