import { type PropsWithChildren, startTransition, useEffect, useState } from 'react';

/** Draws what is in it after the frame that shows what stands around it. */
export function NextFrame({ children }: PropsWithChildren) {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => startTransition(() => setDue(true)));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isDue && children;
}
