import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { getFeedIndex } from '@/navigation/feedIndex';
import { dropOuterSlashes } from '@/navigation/linking/pathText';
import { getTabRoute, tabRoutes } from '@/navigation/routes';
import { withStatusBarForTheme } from '@/navigation/screenOptions';

/* The style of the tab bar and the status bar over a screen, by the screen's path. */

const ABSOLUTE_TAB_BAR_ROOTS = new Set(['account', 'cart', 'discover', 'drawings', 'id', 'shop']);
const ABSOLUTE_TAB_BAR_SCREENS = new Set(['PDP', 'pindex', 'query']);

type Path = string | undefined;

/** Reduces a path to one leading slash, without trailing slashes, query and fragment. */
function normalizeRoutePath(path: Path): Path {
  if (!path) return undefined;
  const [pathname = ''] = path.split(/[?#]/);
  return `/${dropOuterSlashes(pathname)}`;
}

type ChildRoute = { tabRouteName: string; routeName?: string; params?: object };

/**
 * Returns the pattern of a screen's path in a tab, such as "/shop/PDP/:id". Each of the home's two feeds has its own.
 */
export function getTabChildRoutePath({ tabRouteName, routeName, params }: ChildRoute): Path {
  if (routeName === 'DiscoverHome' && tabRouteName === 'DiscoverTab') {
    return getFeedIndex(params) === 1 ? '/for-you' : '/discover';
  }
  const route = routeName === undefined ? undefined : getTabRoute(routeName);
  return route?.tab === tabRouteName ? `/${route.path}` : undefined;
}

/** Returns whether the tab bar is transparent over the screen of a path. */
export const isTransparentRoute = (path: Path): boolean => normalizeRoutePath(path) === '/discover';

const darkPatterns = tabRoutes.flatMap(({ path, theme }) => (theme === 'dark' ? path : []));
const DARK_PATH = new RegExp(`^/(${darkPatterns.join('|').replace(/:\w+/g, '[^/]+')})$`);

/** Returns whether the screen of a path is dark, according to `routes.ts`. */
export const shouldApplyDarkMode = (path: Path): boolean => DARK_PATH.test(normalizeRoutePath(path) ?? '');

/** Returns whether a screen extends under the tab bar and adds its own space above it. */
export function shouldUseAbsoluteTabBar(path: Path): boolean {
  const [root, ...segments] = (normalizeRoutePath(path) ?? '').split('/').filter(Boolean);
  if (!root || !ABSOLUTE_TAB_BAR_ROOTS.has(root)) return false;
  const screen = segments[0] === 'id' ? segments[1] : segments[0];
  return screen !== undefined && ABSOLUTE_TAB_BAR_SCREENS.has(screen);
}

export const getAndroidRouteStatusBarStyleOptions = (path: Path): NativeStackNavigationOptions =>
  withStatusBarForTheme(isTransparentRoute(path) || shouldApplyDarkMode(path) ? 'dark' : 'light');
