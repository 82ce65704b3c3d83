import { createRetry } from '@framework/http/createRetry';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { TarvikParts } from './TarvikContent';

/** The end of a load. "busy" is a failure after which the service needs some time. "overtaken" means that a newer load counts. */
export type Outcome = 'done' | 'failed' | 'busy' | 'overtaken';

/**
 * Loads content as soon as it is on show, and what has failed again when the shopper returns. What a busy service could
 * not give loads after growing waits instead.
 */
export function useDueLoad(
  { watchReturns }: Pick<TarvikParts, 'watchReturns'>,
  load: (isForced: boolean) => Promise<Outcome>,
  isOnShow = true,
) {
  const isDue = useRef(false);
  /** Whether a wait for a busy service has begun. */
  const isSpared = useRef(false);
  const retry = useRef<ReturnType<typeof createRetry>>(undefined);
  const loadNow = async (isForced = false): Promise<void> => {
    isDue.current = false;
    const outcome = await load(isForced);
    if (outcome === 'overtaken') return;
    isSpared.current = outcome === 'busy';
    if (outcome === 'done') retry.current?.restart();
    else isDue.current = true;
    if (outcome === 'busy') retry.current?.plan();
  };
  const loadIfDue = useEffectEvent(() => {
    if (isOnShow && isDue.current && !isSpared.current) loadNow();
  });
  useEffect(() => {
    const waits = createRetry(() => {
      isSpared.current = false;
      loadIfDue();
    });
    retry.current = waits;
    return () => {
      retry.current = undefined;
      isSpared.current = false;
      waits.stop();
    };
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: content that is due loads when it comes on show.
  useEffect(() => loadIfDue(), [isOnShow]);
  useEffect(() => watchReturns?.(() => loadIfDue()), [watchReturns]);
  return {
    loadNow,
    /** Loads once the content is on show, and no wait for its service is under way. */
    loadSoon(): void {
      isDue.current = true;
      loadIfDue();
    },
  };
}
