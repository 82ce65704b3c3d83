import { useWait } from '@platform/layout/waits';
import { type ComponentType, type FunctionComponent, useEffect, useState } from 'react';

export type LazyComponent<P extends object = object> = FunctionComponent<P> & {
  prefetch: () => Promise<void>;
};

/**
 * Makes a component whose code loads when it is first rendered, or earlier by `prefetch`. Until then its stand-in is
 * rendered, or nothing. React's own `lazy` is not used because it empties the app when the code fails to load, and
 * delays late parts by 300 ms.
 *
 *     const ZoomView = lazyComponent(() => import('./ZoomView'));
 */
export function lazyComponent<P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
  StandIn?: ComponentType,
): LazyComponent<P> {
  let loaded: ComponentType<P> | undefined;
  const prefetch = async () => {
    loaded ??= (await load()).default;
  };
  function Late(props: P) {
    const [Loaded, setLoaded] = useState(() => loaded);
    useWait({ isLoading: !Loaded });
    useEffect(() => {
      if (!Loaded) prefetch().then(() => setLoaded(() => loaded), console.error);
    }, [Loaded]);
    if (Loaded) return <Loaded {...props} />;
    return StandIn ? <StandIn /> : null;
  }
  return Object.assign(Late, { prefetch });
}
