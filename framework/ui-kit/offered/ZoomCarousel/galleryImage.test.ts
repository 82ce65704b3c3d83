/*
 * Checks that two images count as the same by their address, or by the value of `src` itself when
 * it is a number, not by record identity.
 */
import { isSameImage } from './galleryImage';

test.each([
  ['a picture of the app', 7, 7, true],
  ['another picture of the app', 7, 8, false],
  ['the same address in a new record', { uri: '/coat.jpg' }, { uri: '/coat.jpg' }, true],
  ['another address', { uri: '/coat.jpg' }, { uri: '/cape.jpg' }, false],
  ['an address and a picture of the app', { uri: '/coat.jpg' }, 7, false],
])('whether an image is still the same: %s', (_name, before, now, isSame) => {
  expect(isSameImage({ src: before }, { src: now })).toBe(isSame);
});
