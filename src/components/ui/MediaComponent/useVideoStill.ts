import { getVideoStill } from '@platform/videoStill';
import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';

/** The stills that were made, by the addresses of their videos: each took a part of its video. */
const stills = new Map<string, Promise<string>>();

/** A still of a paused video. The last one stays until the next is ready. */
export function useVideoStill(address?: string): string | undefined {
  const [still, setStill] = useState<string>();
  useEffect(() => {
    if (!address) return;
    let isCurrent = true;
    const making = stills.get(address) ?? getVideoStill(address);
    making.then((path) => {
      stills.set(address, making);
      if (isCurrent && path) setStill(path);
    }, logError);
    return () => {
      isCurrent = false;
    };
  }, [address]);
  return still;
}
