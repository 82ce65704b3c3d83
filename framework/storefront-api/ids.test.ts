import { decodeId, isResourceId } from './ids';

const ID = 'gid://shopify/Product/7';

test.each([
  ['the plain form', ID, ID, true],
  ['Base64 text', btoa(ID), ID, true],
  ['Base64 text in several lines', `${btoa(ID).slice(0, 8)}\n ${btoa(ID).slice(8)}`, ID, true],
  ['a handle', 'mens-boots', 'mens-boots', false],
  ['a handle that happens to be Base64 text', 'boot', 'boot', false],
  ['nothing', '', '', false],
])('%s', (_name, text, decoded, isId) => {
  expect(decodeId(text)).toBe(decoded);
  expect(isResourceId(text)).toBe(isId);
});
