import { type PropsWithChildren, startTransition, useEffect, useState } from 'react';

/** Renders its children one frame later, so that the content around them appears first. */
export function NextFrame({ children }: PropsWithChildren) {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => startTransition(() => setReady(true)));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isReady && children;
}
