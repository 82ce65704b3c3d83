import { focusManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import { createRetry } from './createRetry';

export type LoadOutcome = 'done' | { failure: unknown };

/**
 * Loads content as soon as it is visible. Failures are retried with a backoff, and also when the shopper returns to the
 * app, unless the service is busy.
 */
export function useLoadWithRetry(load: () => Promise<LoadOutcome>, isVisible = true) {
  const needsLoad = useRef(false);
  const latestLoadId = useRef(0);
  const retry = useRef<ReturnType<typeof createRetry>>(undefined);
  const loadNow = async (): Promise<void> => {
    needsLoad.current = false;
    latestLoadId.current += 1;
    const loadId = latestLoadId.current;
    const outcome = await load();
    if (loadId !== latestLoadId.current) return;
    // `loadSoon` may have been called in the meantime, while the content was hidden.
    if (outcome === 'done') return retry.current?.reset();
    needsLoad.current = true;
    retry.current?.schedule(outcome.failure);
  };
  const loadIfNeeded = useEffectEvent(() => {
    if (isVisible && needsLoad.current && !retry.current?.isServiceBusy()) loadNow();
  });
  useEffect(() => {
    const created = createRetry(() => loadIfNeeded());
    retry.current = created;
    const unsubscribe = focusManager.subscribe((isForeground) => isForeground && loadIfNeeded());
    return () => {
      retry.current = undefined;
      created.stop();
      unsubscribe();
    };
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads only when the content becomes visible.
  useEffect(() => loadIfNeeded(), [isVisible]);
  return {
    loadNow,
    /**
     * Loads once the content is visible. While the service is busy, only requests triggered by the shopper are sent.
     */
    loadSoon(isUserRequest = false): void {
      if (isUserRequest) retry.current?.stop();
      needsLoad.current = true;
      loadIfNeeded();
    },
  };
}
