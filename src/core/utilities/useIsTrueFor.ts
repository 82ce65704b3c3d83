import { useEffect, useState } from 'react';

/** Returns whether a condition has been true without interruption for the given time. */
export function useIsTrueFor(isTrue: boolean, durationMs: number): boolean {
  const [isStable, setStable] = useState(false);
  useEffect(() => {
    if (!isTrue) return;
    const timer = setTimeout(() => setStable(true), durationMs);
    return () => {
      clearTimeout(timer);
      setStable(false);
    };
  }, [isTrue, durationMs]);
  return isStable && isTrue;
}
