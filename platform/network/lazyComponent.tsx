import { useReportLoading } from '@platform/layout/loadingContext';
import { type ComponentType, type FunctionComponent, useEffect, useState } from 'react';

export type LazyComponent<P extends object = object> = FunctionComponent<P> & {
  prefetch: () => Promise<void>;
};

/**
 * Creates a component whose code loads when it is first rendered, or earlier by `prefetch`. Until then its fallback is
 * rendered, or nothing. `React.lazy` is not used because it unmounts the app when the code fails to load, and delays
 * lazy parts by 300 ms.
 *
 * const ZoomView = lazyComponent(() => import('./ZoomView'));
 */
export function lazyComponent<P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
  Fallback?: ComponentType,
): LazyComponent<P> {
  let loaded: ComponentType<P> | undefined;
  const prefetch = async () => {
    loaded ??= (await load()).default;
  };
  function Lazy(props: P) {
    const [Loaded, setLoaded] = useState(() => loaded);
    useReportLoading({ isLoading: !Loaded });
    useEffect(() => {
      if (!Loaded) prefetch().then(() => setLoaded(() => loaded), console.error);
    }, [Loaded]);
    if (Loaded) return <Loaded {...props} />;
    return Fallback ? <Fallback /> : null;
  }
  return Object.assign(Lazy, { prefetch });
}
