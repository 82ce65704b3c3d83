import { extractHandle, isVideo, validateURL } from './urls';

test.each([
  ['https://www.corla.example/products/tee?size=M', false],
  ['https://corla.com/products/tee?size=M', true],
  ['HTTP://a-b.corla.com:8080', true],
  ['https://corla.com?size=M', false],
  ['https://corla.com/\nnext', false],
  ['https://my_shop.com', false],
  ['https://10.0.0.1', false],
  ['corla.com/products', false],
  ['', false],
])('%j is a web URL: %s', (text, isValid) => {
  expect(validateURL(text)).toBe(isValid ? text : undefined);
});

test('a video is recognized by the end of its URL', () => {
  const urls = ['https://a.com/film.MP4', 'https://a.com/film.mp4?v=1', 'mp4', ''];
  expect(urls.map(isVideo)).toEqual([true, false, false, undefined]);
});

test.each([
  ['https://shop.test/collections/halden', 'halden'],
  ['https://shop.test/collections/%E9%9D%B4?sort=/a#top', '靴'],
  ['https://shop.test/collections/%E0%A4%A', '%E0%A4%A'],
  ['https://shop.test/collections/', undefined],
  ['halden', undefined],
  [null, undefined],
])('the handle in "%s" is %s', (address, handle) => {
  expect(extractHandle(address)).toBe(handle);
});
