import { SHARED_SCREEN_NAMES, type SharedRoutePrefix } from '@/navigation/routes';
import { getScreen, type ScreenName } from '@/navigation/screens';
import { sharedScreenOptions } from './sharedScreenOptions';
import type { StackScreen } from './TabStack';

/** One tab's copies of the screens that every tab has. */
export const createSharedScreens = (prefix: SharedRoutePrefix): StackScreen[] =>
  SHARED_SCREEN_NAMES.map((screen) => ({
    name: `${prefix}${screen}`,
    component: getScreen(screen),
    options: sharedScreenOptions[screen],
  }));

type OwnScreens = { [S in ScreenName]?: StackScreen['options'] };

/** All screens of a tab's stack: its own with their options, in this order, and its copies of the shared ones. */
export const createStackScreens = (prefix: SharedRoutePrefix, own: OwnScreens): StackScreen[] => [
  ...Object.entries(own).map(([name, options]) => ({ name, component: getScreen(name), options })),
  ...createSharedScreens(prefix),
];
