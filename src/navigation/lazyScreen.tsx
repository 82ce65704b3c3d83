import { type ComponentType, useEffect, useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { LateLoading } from './LateLoading';

const RETRY_MS = 3 * ONE_SECOND_IN_MS;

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
    const [failures, setFailures] = useState(0);
    useEffect(() => {
      if (Loaded) return;
      let retry: ReturnType<typeof setTimeout> | undefined;
      prefetch()
        .then(() => setLoaded(() => loaded))
        .catch((error) => {
          logError(error);
          // The shopper may be in a lift: the screen comes up by itself when the network is back.
          retry = setTimeout(() => setFailures(failures + 1), RETRY_MS);
        });
      return () => clearTimeout(retry);
    }, [Loaded, failures]);
    return Loaded ? <Loaded {...props} /> : <LateLoading />;
  }
  return Object.assign(Screen, { prefetch });
}
