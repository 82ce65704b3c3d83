import type { Screen } from '@/navigation/defineScreen';
import { lazyScreen } from '@/navigation/lazyScreen';
import type { RouteOptions } from '@/navigation/screenOptions';

/** What a screen will show, and paths of screens near it that are worth a walk, by their names. */
export type PlaceholderText = { title: string; line: string; links?: Readonly<Record<string, string>> };

const Placeholder = lazyScreen(() => import('./Placeholder'));

/** Stands in a screen's folder until the screen is built; `defineScreen` takes its place. */
export function definePlaceholder({ options, ...text }: PlaceholderText & { options: RouteOptions }): Screen {
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as modules load.
  const UnbuiltScreen = () => <Placeholder {...text} />;
  return {
    component: Object.assign(UnbuiltScreen, { prefetch: Placeholder.prefetch }),
    options,
    isPlaceholder: true,
  };
}
