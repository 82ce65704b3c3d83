import { useEffect, useEffectEvent } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from './attempt';

/** Prepares what is likely to be opened next. `restMs` is the time that the parts on show need for themselves. */
export function usePrefetch(prepare: () => Promise<unknown>, restMs = ONE_SECOND_IN_MS, isDue = true): void {
  const begin = useEffectEvent(() => attempt(prepare));
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(begin, restMs);
    return () => clearTimeout(timer);
  }, [isDue, restMs]);
}
