/** Editors copy addresses with the blanks of their files' names. */
export const toFilmAddress = (src: string): string => src.replaceAll(' ', '%20');

/** Where other parties' players have their pages, by the scheme that editors write for them. */
const players = new Map([
  ['youtube', (id: string) => `https://www.youtube.com/embed/${id}?enablejsapi=1`],
  ['vimeo', (id: string) => `https://player.vimeo.com/video/${id}`],
  ['facebook', (id: string) => `https://www.facebook.com/video/embed?video_id=${id}`],
]);

export type Film = { page: string } | { file: string };

/** What plays a film: a page, or the platform's own player. Nothing plays any other address. */
export function findFilm(src: string): Film | undefined {
  const address = toFilmAddress(src.trim());
  const [, scheme = '', id = ''] = /^(\w+):\/\/(.+)$/.exec(address) ?? [];
  const getPage = players.get(scheme);
  if (getPage) return { page: getPage(id) };
  return /^https?$/.test(scheme) ? { file: address } : undefined;
}
