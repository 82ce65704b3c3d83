import { createRetry } from '@framework/http/createRetry';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { TarvikParts } from './TarvikContent';

export type Outcome = 'done' | { failure: unknown };

/**
 * Loads content as soon as it is on show, and what has failed again: after growing waits, and when the shopper returns,
 * unless the service was busy.
 */
export function useDueLoad(
  { watchResume }: Pick<TarvikParts, 'watchResume'>,
  load: (isForced: boolean) => Promise<Outcome>,
  isOnShow = true,
) {
  const isDue = useRef(false);
  const newest = useRef(0);
  const retry = useRef<ReturnType<typeof createRetry>>(undefined);
  const loadNow = async (isForced = false): Promise<void> => {
    isDue.current = false;
    newest.current += 1;
    const own = newest.current;
    const outcome = await load(isForced);
    if (own !== newest.current) return;
    if (outcome === 'done') {
      retry.current?.stop();
      retry.current?.reset();
      // Something else may be due meanwhile.
      if (isDue.current) retry.current?.schedule();
    } else {
      isDue.current = true;
      retry.current?.schedule(outcome.failure);
    }
  };
  const loadIfDue = useEffectEvent(() => {
    if (isOnShow && isDue.current && !retry.current?.isServiceBusy()) loadNow();
  });
  useEffect(() => {
    const waits = createRetry(() => loadIfDue());
    retry.current = waits;
    return () => {
      retry.current = undefined;
      waits.stop();
    };
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: content that is due loads when it comes on show.
  useEffect(() => loadIfDue(), [isOnShow]);
  useEffect(() => watchResume?.(() => loadIfDue()), [watchResume]);
  return {
    loadNow,
    /** Loads once the content is on show. Only a shopper who asks for it ends the wait for a busy service. */
    loadSoon(isAsked = false): void {
      if (isAsked) retry.current?.stop();
      isDue.current = true;
      loadIfDue();
    },
  };
}
