import { useEffect, useEffectEvent, useState } from 'react';
import type { Story } from '../records';
import { TarvikError, toErrorCode } from '../service/TarvikError';
import type { FeedParts } from './FeedParts';

/** What is shown under a key. Until something else is found for another key, it stays. */
export function useStory(
  { reporters }: FeedParts,
  key: string | undefined,
  find: () => Story | undefined | Promise<Story | undefined>,
) {
  const [story, setStory] = useState<Story>();
  const [isLoading, setLoading] = useState(true);
  const load = useEffectEvent(async (isCurrent: () => boolean) => {
    try {
      const found = await find();
      if (!isCurrent()) return;
      if (!found) reporters.reportError(TarvikError.INVALID_POST_ID);
      setStory(found);
    } catch (failure) {
      if (isCurrent()) reporters.reportError(toErrorCode(failure));
    }
    setLoading(false);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each key is looked for once.
  useEffect(() => {
    let isCurrent = true;
    load(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [key]);
  return { isLoading, story };
}
