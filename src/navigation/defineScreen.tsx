import { useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import type { Test } from '@/core/guards/g';
import { NotFound } from '@/screens/web/NotFound/NotFound';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import type { RouteOptions } from './screenOptions';

/** What a screen's folder tells of it: the stacks need nothing else. */
export type Screen = {
  component: LazyScreen;
  /** Title and header, anew each time, since the language may change. */
  options: RouteOptions;
};

type Definition<P> = { options: RouteOptions } & (
  | { load: () => Promise<{ default: ComponentType }>; params?: undefined }
  | { load: () => Promise<{ default: ComponentType<{ params: P }> }>; params: Test<P> }
);

/**
 * The screen of a route: the default export of `route.ts` in the screen's folder.
 *
 *     export default defineScreen({
 *       load: () => import('./MomentDetails'),       // comes when the screen is first opened
 *       params: g.object({ momentId: g.string() }),  // checked once; the screen gets them as `params`
 *       options: titled(() => keys.id_v2.loyalty.moments.title),  // `withTopBar` draws a header, too
 *     });
 *
 * Links from outside may carry anything: one whose parameters don't pass leads to "not found".
 */
export function defineScreen<P extends object>({ load, options, params: isExpected }: Definition<P>): Screen {
  if (!isExpected) return { component: lazyScreen(load), options };
  const Loaded = lazyScreen(load);
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as modules load.
  function CheckedScreen() {
    const { params = {} } = useRoute();
    return isExpected?.(params) ? <Loaded params={params} /> : <NotFound />;
  }
  return { component: Object.assign(CheckedScreen, { prefetch: Loaded.prefetch }), options };
}
