/** Ends the download of a video that is no longer needed. Even without a page to be on, it would go on to its end. */
export function stopLoading(video: HTMLVideoElement): void {
  video.removeAttribute('src');
  video.load();
}
