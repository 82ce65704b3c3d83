/** Escapes the spaces in a video's URL, which editors copy from file names. */
export const toVideoUrl = (src: string): string => src.replaceAll(' ', '%20');

/** The pages of third-party players, by the URL scheme that editors use for each. */
const players = new Map([
  ['youtube', (id: string) => `https://www.youtube.com/embed/${id}?enablejsapi=1`],
  ['vimeo', (id: string) => `https://player.vimeo.com/video/${id}`],
  ['facebook', (id: string) => `https://www.facebook.com/video/embed?video_id=${id}`],
]);

type VideoSource = { page: string } | { file: string };

/**
 * Returns how a video is played: on the page of a third-party player, or as a file by the platform's player. Other URLs
 * are not played.
 */
export function findVideoSource(src: string): VideoSource | undefined {
  const url = toVideoUrl(src.trim());
  const [, scheme = '', id = ''] = /^(\w+):\/\/(.+)$/.exec(url) ?? [];
  const getPage = players.get(scheme);
  if (getPage) return { page: getPage(id) };
  return /^https?$/.test(scheme) ? { file: url } : undefined;
}
