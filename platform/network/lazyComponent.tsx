import { useReportLoading } from '@platform/layout/loadingContext';
import { type ComponentType, type FunctionComponent, useEffect, useState } from 'react';

export type LazyComponent<P extends object = object> = FunctionComponent<P> & {
  prefetch: () => Promise<void>;
};

/**
 * Creates a component whose code loads when it is first rendered, or earlier by `prefetch`. Until then its fallback is
 * rendered, or nothing. If loading fails, a component with a fallback throws to its error boundary. `React.lazy` is not
 * used because it unmounts the app when the code fails to load, and delays lazy parts by 300 ms.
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
    const [failure, setFailure] = useState<{ error: unknown }>();
    useReportLoading({ isLoading: !Loaded });
    useEffect(() => {
      const handleError = (error: unknown) => (Fallback ? setFailure({ error }) : console.error(error));
      if (!Loaded) prefetch().then(() => setLoaded(() => loaded), handleError);
    }, [Loaded]);
    if (failure) throw failure.error;
    if (Loaded) return <Loaded {...props} />;
    return Fallback ? <Fallback /> : null;
  }
  return Object.assign(Lazy, { prefetch });
}
