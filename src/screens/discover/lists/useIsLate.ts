import { useEffect, useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';

/** Whether a post has had its time to load. After that, no room is kept for parts that are still missing. */
export function useIsLate(): boolean {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isLate;
}

const PATIENCE_MS = 3 * ONE_SECOND_IN_MS;
