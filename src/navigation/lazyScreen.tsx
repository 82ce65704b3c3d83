import { type ComponentType, useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import { LateLoading } from './LateLoading';

export type LazyScreen<P extends object = object> = ComponentType<P> & { prefetch: () => Promise<void> };

/**
 * A screen whose code loads when it is first shown, or before that by `prefetch`. React's own `lazy` keeps what comes
 * late off the screen for another 300 ms, however soon it is there.
 */
export function lazyScreen<P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
): LazyScreen<P> {
  let loaded: ComponentType<P> | undefined;
  const prefetch = async () => {
    loaded ??= (await load()).default;
  };
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each screen, as modules load.
  function Screen(props: P) {
    const [Loaded, setLoaded] = useState(() => loaded);
    useEffect(() => {
      if (Loaded) return;
      prefetch()
        .then(() => setLoaded(() => loaded))
        .catch(logError);
    }, [Loaded]);
    return Loaded ? <Loaded {...props} /> : <LateLoading />;
  }
  return Object.assign(Screen, { prefetch });
}
