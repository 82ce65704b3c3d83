import {
  extractTarget,
  getUrlPathAndQuery,
  hideAuthorization,
  isCustomerAccountCallbackUrl,
} from './linkParts';

test.each([
  ['corla://shop/PDP/x?a=1&a=2#top', '/shop/PDP/x', { a: '2' }],
  ['corla:///shop', '/shop', {}],
  ['CORLA://loyalty', '/loyalty', {}],
  ['https://www.corla.test/products/tee?variant=1', '/products/tee', { variant: '1' }],
  ['https://www.corla.test', '/', {}],
])('%s has the path %s', (link, path, queryParams) => {
  expect(getUrlPathAndQuery(link)).toMatchObject({ path, queryParams });
});

test('a string that is not a URL throws', () => {
  expect(() => getUrlPathAndQuery('shop/PDP/x')).toThrow();
});

test.each([
  [undefined, undefined],
  ['%252Fid%252Fqr', 'id/qr'],
  ['%2Fid%2Fqr', 'id/qr'],
  ['/id/qr', 'id/qr'],
  ['50%25 off', '50% off'],
  ['%E0', '%E0'],
])('the "target" parameter %s contains the path %s', (value, target) => {
  expect(extractTarget(value)).toBe(target);
});

test.each([
  ['corla://callback?code=c&state=s', true, 'corla://callback'],
  ['corla://callback?code=c&next=shop', false, 'corla://callback?next=shop'],
  ['https://www.corla.test/callback?code=c&state=s', false, 'https://www.corla.test/callback'],
  ['corla://shop?code=SALE', false, 'corla://shop?code=SALE'],
])('%s is a sign-in callback: %s; shown as %s', (link, isCallback, expected) => {
  expect(isCustomerAccountCallbackUrl(link)).toBe(isCallback);
  expect(hideAuthorization(link)).toBe(expected);
});
