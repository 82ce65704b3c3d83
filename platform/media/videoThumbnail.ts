import { toLocalServiceUrl } from '@platform/network/localServiceUrl';

function loadFirstFrame(url: string): Promise<HTMLVideoElement> {
  return new Promise((resolve, reject) => {
    const video = document.createElement('video');
    // Without CORS, a page can show the video but not copy a frame of it.
    video.crossOrigin = 'anonymous';
    video.muted = true;
    video.preload = 'auto';
    video.onerror = () => reject(new Error(`No thumbnail for the video ${url}: ${video.error?.message}`));
    video.onloadeddata = () => resolve(video);
    video.src = toLocalServiceUrl(url);
  });
}

/** Creates an image of a video's first frame, and returns its URL. */
export async function getVideoThumbnail(url: string): Promise<string> {
  const video = await loadFirstFrame(url);
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  return canvas.toDataURL('image/jpeg');
}
