import { createRetry } from '@framework/http/createRetry';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { TarvikParts } from './TarvikContent';

export type Outcome = 'done' | { failure: unknown };

/**
 * Loads content as soon as it is on show. What has failed is retried with a backoff, and also when the shopper returns,
 * unless the service is busy.
 */
export function useLoadWithRetry(
  { watchResume }: Pick<TarvikParts, 'watchResume'>,
  load: (isForced: boolean) => Promise<Outcome>,
  isOnShow = true,
) {
  const needsLoad = useRef(false);
  const newest = useRef(0);
  const retry = useRef<ReturnType<typeof createRetry>>(undefined);
  const loadNow = async (isForced = false): Promise<void> => {
    needsLoad.current = false;
    newest.current += 1;
    const own = newest.current;
    const outcome = await load(isForced);
    if (own !== newest.current) return;
    if (outcome === 'done') {
      retry.current?.stop();
      retry.current?.reset();
      // Something else may have to be loaded by now.
      if (needsLoad.current) retry.current?.schedule();
    } else {
      needsLoad.current = true;
      retry.current?.schedule(outcome.failure);
    }
  };
  const loadIfNeeded = useEffectEvent(() => {
    if (isOnShow && needsLoad.current && !retry.current?.isServiceBusy()) loadNow();
  });
  useEffect(() => {
    const created = createRetry(() => loadIfNeeded());
    retry.current = created;
    return () => {
      retry.current = undefined;
      created.stop();
    };
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what has to be loaded loads when it comes on show.
  useEffect(() => loadIfNeeded(), [isOnShow]);
  useEffect(() => watchResume?.(() => loadIfNeeded()), [watchResume]);
  return {
    loadNow,
    /** Loads once the content is on show. Only a shopper who asks for it ends the wait for a busy service. */
    loadSoon(isAsked = false): void {
      if (isAsked) retry.current?.stop();
      needsLoad.current = true;
      loadIfNeeded();
    },
  };
}
