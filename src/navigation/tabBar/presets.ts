import { fonts } from '@/theme/fonts';
import { darkMode, lightMode } from '@/theme/palettes';

/* The colors and sizes of the tab bar and its tabs. */

/** The badge is small, so that the tab's icon stays visible. */
const badge = {
  borderRadius: 8,
  fontFamily: fonts.secondary,
  fontSize: 10,
  height: 16,
  lineHeight: 16,
  minWidth: 16,
};

export const defaultBottomTab = {
  tabBarActiveTintColor: lightMode.textPrimary,
  tabBarInactiveTintColor: lightMode.textSecondary,
  tabBarBadgeStyle: { ...badge, backgroundColor: lightMode.iconPrimary, color: lightMode.white },
};

export const darkModeBottomTab = {
  tabBarActiveTintColor: darkMode.white,
  tabBarInactiveTintColor: darkMode.white,
  tabBarBadgeStyle: { ...badge, backgroundColor: darkMode.white, color: darkMode.black },
};

const borderless = { borderTopColor: 'transparent', borderTopWidth: 0, elevation: 0 };

/** The style of the whole bar; `defaultBottomTab` is for its tabs. */
export const defaultBottomTabs = { ...borderless, backgroundColor: lightMode.systemBackgroundPrimary };
export const darkModeBottomTabs = { ...borderless, backgroundColor: darkMode.systemBackgroundPrimary };
export const transparentBottomTabs = { ...borderless, backgroundColor: 'transparent', shadowOpacity: 0 };
