import { useEffect, useState } from 'react';

/** Returns whether a condition has been true without interruption for the given time. */
export function useIsTrueFor(isTrue: boolean, time: number): boolean {
  const [hasLasted, setLasted] = useState(false);
  useEffect(() => {
    if (!isTrue) return;
    const timer = setTimeout(() => setLasted(true), time);
    return () => {
      clearTimeout(timer);
      setLasted(false);
    };
  }, [isTrue, time]);
  return hasLasted && isTrue;
}
