import { createRetry } from '@framework/http/createRetry';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { ScreenVisibleContext, watchResume } from './resume';

/**
 * Refetches a screen's data when the shopper returns to it, and after a failure also by itself, with backoff; nothing
 * unless `enabled`. Only for data outside of the query cache: queries do so by themselves.
 */
export function useRefetchOnResume(enabled: boolean, refetch: () => unknown, failure?: unknown): void {
  const isVisible = use(ScreenVisibleContext);
  const retry = useRef<ReturnType<typeof createRetry>>(undefined);
  const refetchOnShow = useEffectEvent(() => {
    if (enabled && isVisible() && !retry.current?.isServiceBusy()) void refetch();
  });
  useEffect(() => {
    retry.current = createRetry(() => refetchOnShow());
    return watchResume(() => refetchOnShow());
  }, []);
  useEffect(() => {
    if (failure === undefined) return;
    retry.current?.schedule(failure);
    return () => retry.current?.stop();
  }, [failure]);
}
