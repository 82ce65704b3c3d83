import { extractHandle, getTrackingUrl, isVideo, serializeQuery, validateURL } from './urls';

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
])('%j is a web address: %s', (text, isValid) => {
  expect(validateURL(text)).toBe(isValid ? text : undefined);
});

test('a video is recognised by the end of its address', () => {
  const addresses = ['https://a.com/film.MP4', 'https://a.com/film.mp4?v=1', 'mp4', ''];
  expect(addresses.map(isVideo)).toEqual([true, false, false, undefined]);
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

test('a tracking number cannot change the carrier’s page', () => {
  expect(getTrackingUrl('UPS', '1Z999')).toBe(
    'https://www.ups.com/WebTracking?loc=en_US&requester=ST&trackNums=1Z999',
  );
  expect(getTrackingUrl('LaserShip', '1/../../x?y=1&z')).toMatch(
    /\/track\/LS1%2F\.\.%2F\.\.%2Fx%3Fy%3D1%26z$/,
  );
  expect(getTrackingUrl('constructor', '1')).toBeUndefined();
  expect(getTrackingUrl('UPS', undefined)).toBeUndefined();
});

test('a query leaves out absent parameters', () => {
  expect(serializeQuery({ q: 'red & blue', page: 0, next: null, none: undefined })).toBe(
    'q=red%20%26%20blue&page=0&next=',
  );
});
