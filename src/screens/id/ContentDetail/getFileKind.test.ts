import { getFileKind } from './getFileKind';

test.each([
  ['https://cdn.corla.test/look.webp', 'image'],
  ['https://cdn.corla.test/clip.mp4?v=2', 'video'],
  ['https://cdn.corla.test/clip.mp4?v=2.5', undefined],
  ['https://cdn.corla.test/guide.pdf', 'pdf'],
  ['https://cdn.corla.test/guide.PDF', undefined],
  ['https://www.corla.test/pages/lacing', undefined],
])('%s is shown as %s', (url, kind) => {
  expect(getFileKind(url)).toBe(kind);
});
