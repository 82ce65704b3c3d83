import { type LoadOutcome, useLoadWithRetry } from '@framework/http/useLoadWithRetry';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { feedHandlers } from '../feedHandlers';
import type { Story } from '../records';
import { TarvikError, toErrorCode } from '../service/TarvikError';

/** Loads the story for a key. The previous story stays visible until the next one is available. */
export function useStory(
  key: string | undefined,
  find: () => Story | undefined | Promise<Story | undefined>,
) {
  const [story, setStory] = useState<Story>();
  const [isLoading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const lastRequest = useRef(0);
  const load = async (): Promise<LoadOutcome> => {
    lastRequest.current += 1;
    const request = lastRequest.current;
    const isCurrent = () => request === lastRequest.current;
    try {
      const loadedStory = await find();
      if (!isCurrent()) return 'done';
      if (!loadedStory) feedHandlers.handleError(TarvikError.INVALID_POST_ID);
      setStory(loadedStory);
      setFailed(false);
      setLoading(false);
      return 'done';
    } catch (failure) {
      if (!isCurrent()) return { failure };
      feedHandlers.handleError(toErrorCode(failure), failure);
      setFailed(true);
      setLoading(false);
      return { failure };
    }
  };
  const { loadNow } = useLoadWithRetry(load);
  const reload = useEffectEvent(loadNow);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each key is loaded once.
  useEffect(() => {
    reload();
    return () => {
      lastRequest.current += 1;
    };
  }, [key]);
  return {
    isLoading,
    /** Tries again. Undefined unless the story failed to load. */
    retry: hasFailed && !story ? loadNow : undefined,
    story,
  };
}
