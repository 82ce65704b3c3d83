import type { Screen } from '@/navigation/defineScreen';
import { SHARED_SCREEN_NAMES, type SharedRoutePrefix, type StackRouteName } from '@/navigation/routes';
import { getTabScreen } from '@/navigation/tabScreens';

/** One screen of a stack, under the name of its route. */
type StackScreen = Screen & { name: string };

/** The screens that every tab has, as copies for one tab. */
export const createSharedScreens = (prefix: SharedRoutePrefix): StackScreen[] =>
  SHARED_SCREEN_NAMES.map((name) => ({ ...getTabScreen(name), name: `${prefix}${name}` }));

/** Every screen of a tab's stack, in the order of its routes. */
export const createStackScreens = (stack: Readonly<Record<string, StackRouteName>>): StackScreen[] =>
  Object.values(stack).map((name) => ({ ...getTabScreen(name), name }));
