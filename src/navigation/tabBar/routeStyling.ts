import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { isAndroid } from '@/core/constants';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { dropLeadingSlashes } from '@/navigation/linking/pathText';
import { TAB_PATTERNS } from '@/navigation/linking/patterns';
import { isRootTabName, SHARED_PATH_PREFIXES } from '@/navigation/routes';

/** How the tab bar and the status bar look over a screen, told by the screen's path. */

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

/** The bare path: one leading slash, no trailing ones, no query, no fragment. */
function normalizeRoutePath(text: Path): Path {
  if (!text) return undefined;
  const [bare = ''] = text.split(/[?#]/);
  return `/${dropLeadingSlashes(bare).replace(/\/+$/, '')}`;
}

const feedParams = g.properties({ discoverFeedTabIndex: g.unknown(), initialTabIndex: g.unknown() });
const FOR_YOU_INDEX = 1;

/** The Discover home shows one of two feeds, and each has its path. */
function getDiscoverHomePath(params: unknown): string {
  const { discoverFeedTabIndex, initialTabIndex } = validate(params, feedParams) ?? {};
  const index = [discoverFeedTabIndex, initialTabIndex].find(g.number());
  return index === FOR_YOU_INDEX ? '/for-you' : '/discover';
}

type ChildRoute = { tabRouteName: string; routeName?: string; params?: unknown };

/** The path of a screen in a tab, with its parameters' names in place of their values. */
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

/** Whether the screen runs on under the bar and keeps a gap of its own above it. */
export function shouldUseAbsoluteTabBar(path: Path): boolean {
  const [root, ...below] = (normalizeRoutePath(path) ?? '').split('/').filter(Boolean);
  if (!root || !ABSOLUTE_TAB_BAR_ROOTS.has(root)) return false;
  const screen = below[0] === 'id' ? below[1] : below[0];
  return screen !== undefined && ABSOLUTE_TAB_BAR_SCREENS.has(screen);
}

const isDarkBelow = (path: Path): boolean => isTransparentRoute(path) || shouldApplyDarkMode(path);

/** Dark marks in the status bar, unless the screen below it is dark itself. */
export const getAndroidRouteStatusBarStyleOptions = (path: Path): NativeStackNavigationOptions =>
  isAndroid && !isDarkBelow(path) ? { statusBarStyle: 'dark' } : {};

/** Whether a route's screen is dark, so that the marks on the bars over it are light. */
export function isDarkRoute({ name, params }: { name: string; params?: object }): boolean {
  // A link's are texts.
  const numbers = Object.entries(params ?? {}).map(([key, value]) => [
    key,
    typeof value === 'string' ? Number(value) : value,
  ]);
  return Object.keys(TAB_PATTERNS).some((tabRouteName) =>
    isDarkBelow(getTabChildRoutePath({ tabRouteName, routeName: name, params: Object.fromEntries(numbers) })),
  );
}
