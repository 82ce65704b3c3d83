import { decodeId, encodeId, extractNumericId, isResourceId } from './ids';

const ID = 'gid://shopify/Product/7';

test.each([
  ['the plain form', ID, ID, true],
  ['Base64 text', btoa(ID), ID, true],
  ['Base64 text in several lines', `${btoa(ID).slice(0, 8)}\n ${btoa(ID).slice(8)}`, ID, true],
  ['a handle', 'mens-boots', 'mens-boots', false],
  ['a handle that happens to be Base64 text', 'boot', 'boot', false],
  ['an empty string', '', '', false],
])('only ids are decoded: %s', (_name, text, decoded, isId) => {
  expect(decodeId(text)).toBe(decoded);
  expect(isResourceId(text)).toBe(isId);
});

test('an id with any characters can be encoded and decoded, and other strings stay unchanged', () => {
  expect(encodeId(ID)).toBe(btoa(ID));
  expect(decodeId(encodeId('gid://shopify/Product/靴'))).toBe('gid://shopify/Product/靴');
  expect(['12345', btoa(ID), undefined].map(encodeId)).toEqual(['12345', btoa(ID), undefined]);
  expect(extractNumericId(ID)).toBe('7');
});
