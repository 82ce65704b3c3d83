import { getVideoStill } from '@platform/videoStill';
import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';

/** The picture to show of a video that does not play. The last one stays until another is ready. */
export function useVideoStill(address?: string): string | undefined {
  const [still, setStill] = useState<string>();
  useEffect(() => {
    if (!address) return;
    let isCurrent = true;
    getVideoStill(address).then((path) => {
      if (isCurrent && path) setStill(path);
    }, logError);
    return () => {
      isCurrent = false;
    };
  }, [address]);
  return still;
}
