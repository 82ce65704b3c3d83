import { useEffect, useState } from 'react';

/** Returns whether a condition has been true without interruption for the given time. */
export function useIsTrueFor(isTrue: boolean, time: number): boolean {
  const [isStable, setStable] = useState(false);
  useEffect(() => {
    if (!isTrue) return;
    const timer = setTimeout(() => setStable(true), time);
    return () => {
      clearTimeout(timer);
      setStable(false);
    };
  }, [isTrue, time]);
  return isStable && isTrue;
}
