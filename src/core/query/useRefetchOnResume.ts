import { createRetry } from '@framework/http/createRetry';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { ScreenVisibleContext, watchResume } from './resume';

/**
 * Refetches a screen's data when the shopper returns to it, and retries with backoff after a failure. Only for data
 * outside of the query cache: queries do this automatically.
 */
export function useRefetchOnResume(enabled: boolean, refetch: () => unknown, failure?: unknown): void {
  const isVisible = use(ScreenVisibleContext);
  const retry = useRef<ReturnType<typeof createRetry>>(undefined);
  const refetchIfVisible = useEffectEvent(() => {
    if (enabled && isVisible() && !retry.current?.isServiceBusy()) void refetch();
  });
  useEffect(() => {
    retry.current = createRetry(() => refetchIfVisible());
    return watchResume(() => refetchIfVisible());
  }, []);
  useEffect(() => {
    if (failure === undefined) retry.current?.reset();
    else retry.current?.schedule(failure);
    return () => retry.current?.stop();
  }, [failure]);
}
