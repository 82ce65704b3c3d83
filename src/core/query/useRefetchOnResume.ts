import { createRetry } from '@framework/http/createRetry';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { OnShowContext, watchResume } from './resume';

/**
 * Reads a screen's data anew when the shopper returns to it, if that is due, and after a failure also by itself, with
 * growing waits. Only for data outside of the query cache: queries do so by themselves.
 */
export function useRefetchOnResume(isDue: boolean, read: () => unknown, failure?: unknown): void {
  const isOnShow = use(OnShowContext);
  const retry = useRef<ReturnType<typeof createRetry>>(undefined);
  const readAnew = useEffectEvent(() => {
    if (isDue && isOnShow() && !retry.current?.isServiceBusy()) void read();
  });
  useEffect(() => {
    retry.current = createRetry(() => readAnew());
    // "Retry" counts as a return, too, but has begun to read by itself: a moment later the failure is gone.
    return watchResume(() => void setTimeout(() => readAnew()));
  }, []);
  useEffect(() => {
    if (failure === undefined) return;
    retry.current?.schedule(failure);
    return () => retry.current?.stop();
  }, [failure]);
}
