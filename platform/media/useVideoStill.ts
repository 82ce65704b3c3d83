import { getVideoStill } from '@platform/media/videoStill';
import { useEffect, useEffectEvent, useState } from 'react';
import { usePictureTurn } from './pictureTurns';

/** The stills that were made, by the addresses of their videos: each took a part of its video. */
const stills = new Map<string, Promise<string>>();

/** The address of a video's still. The last one stays until the next is ready, also without a video. */
export function useVideoStill(address?: string): string | undefined {
  const [still, setStill] = useState<string>();
  const { end, isDue } = usePictureTurn(address);
  const noteEnd = useEffectEvent(end);
  useEffect(() => {
    if (!address || !isDue) return;
    let isCurrent = true;
    const making = stills.get(address) ?? getVideoStill(address);
    making
      .then((path) => {
        stills.set(address, making);
        if (isCurrent && path) setStill(path);
      }, console.warn)
      .finally(() => isCurrent && noteEnd(stills.has(address) ? 'loaded' : 'failed'));
    return () => {
      isCurrent = false;
    };
  }, [address, isDue]);
  return still;
}
