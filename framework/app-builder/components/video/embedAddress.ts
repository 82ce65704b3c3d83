/** Where other parties' players have their pages. */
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

/** Whether a film is shown by its own site's player. */
export const isEmbedded = (address: string): boolean => /youtube|vimeo|facebook/.test(address);

/** The page that plays such a film; there is none for one that isn't named. */
export function convertUrlToEmbed(address: string, playing: Playing): string | undefined {
  const [, youtubeId] = address.includes('youtube') ? address.split('v=') : [];
  if (youtubeId !== undefined) return players.youtube + youtubeId;
  const [id = ''] = /\d\w+/.exec(address) ?? [];
  if (address.includes('facebook')) return players.facebook + id;
  return address.includes('vimeo') ? players.vimeo + id + getVimeoQuery(playing) : undefined;
}
