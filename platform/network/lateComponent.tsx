import { useWait } from '@platform/layout/waits';
import { type ComponentType, type FunctionComponent, useEffect, useState } from 'react';

const RETRY_MS = 3000;

/** The props of the component that is shown while another one loads. `retry` is there after the first failure. */
export type StandInProps = { retry?: () => void };

export type LateComponent<P extends object = object> = FunctionComponent<P> & {
  prefetch: () => Promise<void>;
};

/**
 * Makes a component whose code loads when it is first drawn, or earlier by `prefetch`. Until then its stand-in is
 * drawn, or nothing. React's own `lazy` is not used because it empties the app when the code fails to load, never tries
 * again, and delays late parts by 300 ms.
 *
 *     const ZoomView = lateComponent(() => import('./ZoomView'));
 */
export function lateComponent<P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
  StandIn?: ComponentType<StandInProps>,
): LateComponent<P> {
  let loaded: ComponentType<P> | undefined;
  const prefetch = async () => {
    loaded ??= (await load()).default;
  };
  function Late(props: P) {
    const [Loaded, setLoaded] = useState(() => loaded);
    const [hasFailed, setFailed] = useState(false);
    const [attempt, setAttempt] = useState(0);
    const retry = () => setAttempt(attempt + 1);
    useWait({ isLoading: !Loaded });
    // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt loads anew.
    useEffect(() => {
      if (Loaded) return;
      let timer: ReturnType<typeof setTimeout> | undefined;
      prefetch()
        .then(() => setLoaded(() => loaded))
        .catch((error) => {
          console.error(error);
          setFailed(true);
          // Tries again by itself, since the connection may come back.
          timer = setTimeout(retry, RETRY_MS);
        });
      return () => clearTimeout(timer);
    }, [Loaded, attempt]);
    if (Loaded) return <Loaded {...props} />;
    return StandIn ? <StandIn retry={hasFailed ? retry : undefined} /> : null;
  }
  return Object.assign(Late, { prefetch });
}
