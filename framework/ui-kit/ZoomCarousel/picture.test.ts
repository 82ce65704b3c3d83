/*
 * Checks isSamePicture row by row: bundled images compare by their number, records by their uri,
 * so a fresh record still matches.
 */
import { isSamePicture } from './picture';

test.each([
  ['one that comes with the app', 7, 7, true],
  ['another', 7, 8, false],
  ['the same address, written down anew', { uri: '/coat.jpg' }, { uri: '/coat.jpg' }, true],
  ['another address', { uri: '/coat.jpg' }, { uri: '/cape.jpg' }, false],
  ['one from elsewhere', { uri: '/coat.jpg' }, 7, false],
])('%s', (_name, before, now, isSame) => {
  expect(isSamePicture({ src: before }, { src: now })).toBe(isSame);
});
