import { getVideoStill } from '@platform/media/videoStill';
import { useEffect, useState } from 'react';

/** The stills that were made, by the addresses of their videos: each took a part of its video. */
const stills = new Map<string, Promise<string>>();

/** The address of a video's still. The last one stays until the next is ready, also without a video. */
export function useVideoStill(address?: string): string | undefined {
  const [still, setStill] = useState<string>();
  useEffect(() => {
    if (!address) return;
    let isCurrent = true;
    const making = stills.get(address) ?? getVideoStill(address);
    making.then((path) => {
      stills.set(address, making);
      if (isCurrent && path) setStill(path);
    }, console.warn);
    return () => {
      isCurrent = false;
    };
  }, [address]);
  return still;
}
