import { getVideoStill } from '@platform/videoStill';
import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';

/** The stills by the addresses of their videos. Each takes a part of its video to make, so it is made once. */
const stills = new Map<string, Promise<string>>();

/** A still of a paused video. The last one stays until the next is ready. */
export function useVideoStill(address?: string): string | undefined {
  const [still, setStill] = useState<string>();
  useEffect(() => {
    if (!address) return;
    let isCurrent = true;
    const making = stills.get(address) ?? getVideoStill(address);
    stills.set(address, making);
    making.then(
      (path) => {
        if (isCurrent && path) setStill(path);
      },
      (error) => {
        stills.delete(address);
        logError(error);
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [address]);
  return still;
}
