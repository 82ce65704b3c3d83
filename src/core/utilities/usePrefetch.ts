import { useEffect, useEffectEvent } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from './attempt';

/** Prefetches what is likely to be opened next. `restMs` is the time that the visible parts need for themselves. */
export function usePrefetch(prefetch: () => Promise<unknown>, restMs = ONE_SECOND_IN_MS): void {
  const begin = useEffectEvent(() => attempt(prefetch));
  useEffect(() => {
    const timer = setTimeout(begin, restMs);
    return () => clearTimeout(timer);
  }, [restMs]);
}
