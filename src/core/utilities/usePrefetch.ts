import { useEffect, useEffectEvent } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from './attempt';

/** Runs a prefetch after a delay, so that it doesn't compete with the visible screen. */
export function usePrefetch(prefetch: () => Promise<unknown>, restMs = ONE_SECOND_IN_MS): void {
  const begin = useEffectEvent(() => attempt(prefetch));
  useEffect(() => {
    const timer = setTimeout(begin, restMs);
    return () => clearTimeout(timer);
  }, [restMs]);
}
