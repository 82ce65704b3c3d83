import type { Screen } from '@/navigation/defineScreen';
import { SHARED_SCREEN_NAMES, type SharedRoutePrefix, type StackRouteName } from '@/navigation/routes';
import { getTabScreen } from '@/navigation/tabScreens';

/** One screen of a stack, under the name of its route. */
type StackScreen = Screen & { name: string };

/** Returns one tab's copies of the screens that every tab has. */
export const createSharedScreens = (prefix: SharedRoutePrefix): StackScreen[] =>
  SHARED_SCREEN_NAMES.map((name) => ({ ...getTabScreen(name), name: `${prefix}${name}` }));

/** Returns all screens of a tab's stack, in the order of its routes. */
export const createStackScreens = (stack: Readonly<Record<string, StackRouteName>>): StackScreen[] =>
  Object.values(stack).map((name) => ({ ...getTabScreen(name), name }));
