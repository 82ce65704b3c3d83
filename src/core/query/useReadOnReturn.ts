import { use, useEffect, useEffectEvent } from 'react';
import { OnShowContext, watchReturns } from './returns';

/**
 * Reads a screen's data anew when the shopper returns to it, if that is due, as after a failure. Only for data outside of
 * the query cache: queries do so by themselves.
 */
export function useReadOnReturn(isDue: boolean, read: () => unknown): void {
  const isOnShow = use(OnShowContext);
  const readAnew = useEffectEvent(() => {
    if (isDue && isOnShow()) void read();
  });
  // "Retry" counts as a return, too, but has begun to read by itself: a moment later the failure is gone.
  useEffect(() => watchReturns(() => void setTimeout(() => readAnew())), []);
}
