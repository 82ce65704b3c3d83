import { useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import type { Predicate } from '@/core/guards/g';
import { NotFound } from '@/screens/web/NotFound/NotFound';
import type { ScreenTheme } from '@/theme/ThemeProvider';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import { createTopBarScreenOptions, type RouteOptions } from './screenOptions';

/** A screen for the stacks, from the `route.ts` in its folder. */
export type Screen = {
  component: LazyScreen;
  /** Returns title and header. Called each time, since the language may change. */
  options: RouteOptions;
  /** The colors of the screen, and of the bars and fallbacks around it. */
  theme: ScreenTheme;
};

type Definition<P> = { options: RouteOptions; theme?: ScreenTheme } & (
  | { load: () => Promise<{ default: ComponentType }>; params?: undefined }
  | { load: () => Promise<{ default: ComponentType<{ params: P }> }>; params: Predicate<P> }
);

const withDarkTopBar =
  (getOptions: RouteOptions): RouteOptions =>
  (scene) => {
    const options = getOptions(scene);
    return options.headerShown ? { ...options, ...createTopBarScreenOptions('darkMode') } : options;
  };

/**
 * Defines the screen of a route; the default export of `route.ts` in the screen's folder.
 *
 *     export default defineScreen({
 *       load: () => import('./MomentDetails'),       // loaded when the screen is first opened
 *       theme: 'dark',                               // default: light
 *       params: g.object({ momentId: g.string() }),  // checked once; the screen gets them as `params`
 *       options: withoutTopBar(() => keys.id_v2.loyalty.moments.title),  // `withTopBar` adds a header
 *     });
 *
 * Links from outside may contain anything: if the parameters fail the guard, the screen shows "not found".
 */
export function defineScreen<P extends object>(definition: Definition<P>): Screen {
  const { load, params: isValidParams, theme = 'light' } = definition;
  const options = theme === 'dark' ? withDarkTopBar(definition.options) : definition.options;
  if (!isValidParams) return { component: lazyScreen(load), options, theme };
  const LazyComponent = lazyScreen(load);
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as modules load.
  function CheckedScreen() {
    const { params = {} } = useRoute();
    return isValidParams?.(params) ? <LazyComponent params={params} /> : <NotFound />;
  }
  return { component: Object.assign(CheckedScreen, { prefetch: LazyComponent.prefetch }), options, theme };
}
