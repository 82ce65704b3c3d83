import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Story } from '../records';
import { TarvikError, toErrorCode } from '../service/TarvikError';
import type { TarvikParts } from './TarvikContent';

/** Finds the story for a key. The last story stays on show until the next one is found. */
export function useStory(
  { reporters, watchReturns }: TarvikParts,
  key: string | undefined,
  find: () => Story | undefined | Promise<Story | undefined>,
) {
  const [story, setStory] = useState<Story>();
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const lastTurn = useRef(0);
  /** Whether the story must load when the shopper returns. */
  const isDue = useRef(false);
  const load = async () => {
    lastTurn.current += 1;
    const turn = lastTurn.current;
    isDue.current = false;
    const isCurrent = () => turn === lastTurn.current;
    try {
      const found = await find();
      if (!isCurrent()) return;
      if (!found) reporters.reportError(TarvikError.INVALID_POST_ID);
      setStory(found);
      setFailed(false);
    } catch (failure) {
      if (!isCurrent()) return;
      reporters.reportError(toErrorCode(failure), failure);
      setFailed(true);
      isDue.current = true;
    }
    setLoading(false);
  };
  const loadAnew = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each key is looked for once.
  useEffect(() => {
    loadAnew();
    return () => {
      lastTurn.current += 1;
    };
  }, [key]);
  const catchUp = useEffectEvent(() => {
    if (isDue.current) load();
  });
  useEffect(() => watchReturns?.(() => catchUp()), [watchReturns]);
  return {
    isLoading,
    /** Tries again. Undefined unless the story failed to load. */
    retry: hasFailed && !story ? load : undefined,
    story,
  };
}
