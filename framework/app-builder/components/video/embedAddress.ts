/** The addresses at which other sites have the pages of their players. */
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

/** Whether a film is shown by the player of its own site. */
export const isEmbedded = (address: string): boolean => /youtube|vimeo|facebook/.test(address);

/** The address of the page that plays such a film. There is none for an address that names no film. */
export function convertUrlToEmbed(address: string, playing: Playing): string | undefined {
  const [, youtubeId] = address.includes('youtube') ? address.split('v=') : [];
  if (youtubeId !== undefined) return players.youtube + youtubeId;
  const [id = ''] = /\d\w+/.exec(address) ?? [];
  if (address.includes('facebook')) return players.facebook + id;
  return address.includes('vimeo') ? players.vimeo + id + getVimeoQuery(playing) : undefined;
}
