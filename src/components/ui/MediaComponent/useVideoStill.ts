import { getVideoStill } from '@platform/videoStill';
import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';

/** A still of a paused video. The last one stays until the next is ready. */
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
