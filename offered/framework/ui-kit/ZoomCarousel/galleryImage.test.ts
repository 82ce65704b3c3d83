import { isSameImage } from './galleryImage';

test.each([
  ['the same bundled image', 7, 7, true],
  ['another bundled image', 7, 8, false],
  ['the same URL in a new object', { uri: '/coat.jpg' }, { uri: '/coat.jpg' }, true],
  ['another URL', { uri: '/coat.jpg' }, { uri: '/cape.jpg' }, false],
  ['a URL and a bundled image', { uri: '/coat.jpg' }, 7, false],
])('compares images: %s', (_name, previous, current, isSame) => {
  expect(isSameImage({ src: previous }, { src: current })).toBe(isSame);
});
