import type { ComponentType } from 'react';
import { StartGateScreen } from '@/screens/start/gate/StartGateScreen';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import type { SharedRouteName, SharedScreenName, StackRouteName } from './routes';

/** What there is to show: the tabs' own screens by route name, and the ones that every tab has by their own name. */
export type ScreenName =
  Exclude<StackRouteName, SharedRouteName> | SharedScreenName | 'StartGate' | 'CreateAccountGate';

/**
 * The screens, each loaded when it is first opened. Add a row for a new one; the compiler then asks to take its
 * placeholder away.
 */
const screens = {
  // What a guest sees first comes with the app itself.
  StartGate: lazyScreen(async () => ({ default: StartGateScreen })),
} satisfies Partial<Record<ScreenName, LazyScreen>>;

export type UnbuiltScreenName = Exclude<ScreenName, keyof typeof screens>;

const Placeholder = lazyScreen(() => import('@/screens/placeholders/Placeholder'));

const built = new Map<string, LazyScreen>(Object.entries(screens));

export const getScreen = (name: string): LazyScreen => built.get(name) ?? Placeholder;

/** A placeholder brings no header of its own. */
export const isPlaceholder = (screen: ComponentType): boolean => screen === Placeholder;
