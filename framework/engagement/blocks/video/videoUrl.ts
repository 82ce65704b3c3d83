/** Escapes the blanks in a video's URL, which editors copy along with the names of their files. */
export const toVideoUrl = (src: string): string => src.replaceAll(' ', '%20');

/** The pages of other parties' players, by the scheme that editors write for each. */
const players = new Map([
  ['youtube', (id: string) => `https://www.youtube.com/embed/${id}?enablejsapi=1`],
  ['vimeo', (id: string) => `https://player.vimeo.com/video/${id}`],
  ['facebook', (id: string) => `https://www.facebook.com/video/embed?video_id=${id}`],
]);

export type VideoSource = { page: string } | { file: string };

/**
 * Finds how a video is played: by the page of another party's player, or as a file by the platform's own. Any other URL
 * is not played.
 */
export function findVideoSource(src: string): VideoSource | undefined {
  const url = toVideoUrl(src.trim());
  const [, scheme = '', id = ''] = /^(\w+):\/\/(.+)$/.exec(url) ?? [];
  const getPage = players.get(scheme);
  if (getPage) return { page: getPage(id) };
  return /^https?$/.test(scheme) ? { file: url } : undefined;
}
