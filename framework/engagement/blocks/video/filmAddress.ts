/** Editors copy addresses with the blanks of their files' names. */
export const toFilmAddress = (src: string): string => src.replaceAll(' ', '%20');

/** Pages of other parties that play a film, by the scheme that editors write in place of an address. */
const players = new Map([
  ['youtube', (id: string) => `https://www.youtube.com/embed/${id}?enablejsapi=1`],
  ['vimeo', (id: string) => `https://player.vimeo.com/video/${id}`],
  ['facebook', (id: string) => `https://www.facebook.com/video/embed?video_id=${id}`],
]);

export type Film = { page: string } | { file: string };

/** What plays a film: a page, or the platform's own player. Any other address is none. */
export function findFilm(src: string): Film | undefined {
  const [scheme = '', id = ''] = src.trim().split('://');
  const getPage = players.get(scheme);
  if (getPage) return { page: getPage(encodeURIComponent(id)) };
  return /^https?:\/\//.test(src) ? { file: toFilmAddress(src) } : undefined;
}
