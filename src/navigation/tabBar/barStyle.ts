import { getFeedIndex } from '@/navigation/feedIndex';
import { getTabRoute, type ScreenName } from '@/navigation/routes';

/** Screens that extend under the tab bar, and add their own space above it. */
const SCREENS_UNDER_BAR: readonly (ScreenName | undefined)[] = ['LoyaltyPIP', 'PDP', 'PIP', 'PIPSearch'];

/** Returns how the tab bar and the status bar look over a screen. */
export function getBarStyle(route?: { name: string; params?: object }) {
  const { screen, theme } = getTabRoute(route?.name) ?? {};
  // The magazine feed is dark, although its screen is light.
  const isMagazine = screen === 'DiscoverHome' && getFeedIndex(route?.params) === 0;
  return {
    theme: isMagazine ? 'dark' : theme,
    isTransparent: isMagazine,
    isOverContent: isMagazine || SCREENS_UNDER_BAR.includes(screen),
  } as const;
}
