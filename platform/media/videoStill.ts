import { toReachableAddress } from '@platform/network/reachableAddress';

function loadFirstPicture(address: string): Promise<HTMLVideoElement> {
  return new Promise((resolve, reject) => {
    const video = document.createElement('video');
    // Without the host's permission, a page can show the video but not copy a picture of it.
    video.crossOrigin = 'anonymous';
    video.muted = true;
    video.preload = 'auto';
    video.onerror = () => reject(new Error(`No still of the video ${address}: ${video.error?.message}`));
    video.onloadeddata = () => resolve(video);
    video.src = toReachableAddress(address);
  });
}

/** Makes a picture of a video's beginning, and gives its address for an image view. */
export async function getVideoStill(address: string): Promise<string> {
  const video = await loadFirstPicture(address);
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  return canvas.toDataURL('image/jpeg');
}
