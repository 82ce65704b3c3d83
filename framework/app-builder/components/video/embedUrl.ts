/** The URLs of other sites' embedded players. */
const players = {
  facebook: 'https://www.facebook.com/video/embed?video_id=',
  vimeo: 'https://player.vimeo.com/video/',
  youtube: 'https://www.youtube.com/embed/',
};

type PlaybackOptions = { autoPlay: boolean; muted: boolean };

function getVimeoQuery({ autoPlay, muted }: PlaybackOptions): string {
  if (muted) return `?${autoPlay ? 'background=1' : ''}&muted=1`;
  return autoPlay ? '?background=1&muted=0' : '?';
}

/** Returns whether a video is played by the embedded player of its site. */
export const isEmbedded = (url: string): boolean => /youtube|vimeo|facebook/.test(url);

/** Returns the URL of the embedded player for a video, if the URL contains a video. */
export function convertUrlToEmbed(url: string, options: PlaybackOptions): string | undefined {
  const [, youtubeId] = url.includes('youtube') ? url.split('v=') : [];
  if (youtubeId !== undefined) return players.youtube + youtubeId;
  const [id = ''] = /\d\w+/.exec(url) ?? [];
  if (url.includes('facebook')) return players.facebook + id;
  return url.includes('vimeo') ? players.vimeo + id + getVimeoQuery(options) : undefined;
}
