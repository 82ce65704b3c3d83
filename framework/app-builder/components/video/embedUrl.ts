/** The URLs at which other sites have the pages of their players. */
const players = {
  facebook: 'https://www.facebook.com/video/embed?video_id=',
  vimeo: 'https://player.vimeo.com/video/',
  youtube: 'https://www.youtube.com/embed/',
};

type Playing = { autoPlay: boolean; muted: boolean };

function getVimeoQuery({ autoPlay, muted }: Playing): string {
  if (muted) return `?${autoPlay ? 'background=1' : ''}&muted=1`;
  return autoPlay ? '?background=1&muted=0' : '?';
}

/** Whether a video is shown by the player of its own site. */
export const isEmbedded = (url: string): boolean => /youtube|vimeo|facebook/.test(url);

/** The URL of the page that plays such a video. There is none for a URL that names no video. */
export function convertUrlToEmbed(url: string, playing: Playing): string | undefined {
  const [, youtubeId] = url.includes('youtube') ? url.split('v=') : [];
  if (youtubeId !== undefined) return players.youtube + youtubeId;
  const [id = ''] = /\d\w+/.exec(url) ?? [];
  if (url.includes('facebook')) return players.facebook + id;
  return url.includes('vimeo') ? players.vimeo + id + getVimeoQuery(playing) : undefined;
}
