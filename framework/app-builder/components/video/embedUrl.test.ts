import { convertUrlToEmbed } from './embedUrl';

const silent = { autoPlay: false, muted: true };
const playing = { autoPlay: true, muted: false };

test.each([
  ['https://www.youtube.com/watch?v=abc&t=30', playing, 'https://www.youtube.com/embed/abc&t=30'],
  ['https://www.youtube.com/abc', playing, undefined],
  ['https://facebook.com/corla/videos/10a_b/', silent, 'https://www.facebook.com/video/embed?video_id=10a_b'],
  ['https://vimeo.com/1234', playing, 'https://player.vimeo.com/video/1234?background=1&muted=0'],
  ['https://vimeo.com/1234', silent, 'https://player.vimeo.com/video/1234?&muted=1'],
  ['https://vimeo.com/1234', { autoPlay: false, muted: false }, 'https://player.vimeo.com/video/1234?'],
])('%s with %j is played by %s', (url, options, page) => expect(convertUrlToEmbed(url, options)).toBe(page));
