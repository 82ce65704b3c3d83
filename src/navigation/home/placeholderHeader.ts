import { createTopBarScreenOptions } from '@/navigation/screenOptions';
import { getTabChildRoutePath, shouldApplyDarkMode } from '@/navigation/tabBar/routeStyling';
import type { StackScreen } from './createStackScreens';

/** A screen brings its own header or asks the stack for one; in the place of one still to be built, the stack helps out. */
export function withPlaceholderHeader(tabRouteName: string, screen: StackScreen): StackScreen['options'] {
  if (!screen.isPlaceholder) return screen.options;
  const isDark = shouldApplyDarkMode(getTabChildRoutePath({ tabRouteName, routeName: screen.name }));
  return (scene) => ({
    ...createTopBarScreenOptions(isDark ? 'darkMode' : 'lightMode'),
    ...screen.options(scene),
  });
}
