import { getVideoThumbnail } from '@platform/media/videoThumbnail';
import { useEffect, useState } from 'react';

/** The thumbnails made so far, by the URLs of their videos. Each one downloads a part of its video. */
const thumbnails = new Map<string, Promise<string>>();

/** Returns the URL of a video's thumbnail. The previous one stays until the next is ready, also without a video. */
export function useVideoThumbnail(url?: string): string | undefined {
  const [thumbnail, setThumbnail] = useState<string>();
  useEffect(() => {
    if (!url) return;
    let isCurrent = true;
    const thumbnailPromise = thumbnails.get(url) ?? getVideoThumbnail(url);
    thumbnailPromise.then((path) => {
      thumbnails.set(url, thumbnailPromise);
      if (isCurrent && path) setThumbnail(path);
    }, console.warn);
    return () => {
      isCurrent = false;
    };
  }, [url]);
  return thumbnail;
}
