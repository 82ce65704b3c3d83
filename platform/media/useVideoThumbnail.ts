import { getVideoThumbnail } from '@platform/media/videoThumbnail';
import { useEffect, useState } from 'react';

/** The thumbnails made so far, by the URLs of their videos. Each one downloads a part of its video. */
const stills = new Map<string, Promise<string>>();

/** The URL of a video's thumbnail. The last one stays until the next is ready, also without a video. */
export function useVideoThumbnail(url?: string): string | undefined {
  const [still, setStill] = useState<string>();
  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    const making = stills.get(url) ?? getVideoThumbnail(url);
    making.then((path) => {
      stills.set(url, making);
      if (isCurrent && path) setStill(path);
    }, console.warn);
    return () => {
      isCurrent = false;
    };
  }, [url]);
  return still;
}
