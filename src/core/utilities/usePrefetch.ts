import { useEffect, useEffectEvent } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from './attempt';

/** Runs a prefetch after a delay, so that it doesn't compete with the visible screen. */
export function usePrefetch(prefetch: () => Promise<unknown>, delayMs = ONE_SECOND_IN_MS): void {
  const start = useEffectEvent(() => attempt(prefetch));
  useEffect(() => {
    const timer = setTimeout(start, delayMs);
    return () => clearTimeout(timer);
  }, [delayMs]);
}
