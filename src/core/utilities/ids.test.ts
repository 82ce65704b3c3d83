import { decodeId, encodeId, extractNumericId } from './ids';

const PLAIN = 'gid://shopify/Product/7';
const ENCODED = 'Z2lkOi8vc2hvcGlmeS9Qcm9kdWN0Lzc=';

test('a global id travels in two forms', () => {
  expect(encodeId(PLAIN)).toBe(ENCODED);
  expect([PLAIN, ENCODED].map((id) => decodeId(id))).toEqual([PLAIN, PLAIN]);
  expect(decodeId(encodeId('gid://shopify/Product/靴'))).toBe('gid://shopify/Product/靴');
  expect(extractNumericId(PLAIN)).toBe('7');
});

test('anything else stays as it is, and what cannot be decoded is told unless asked not to', () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  expect(['12345', 'corla', ENCODED].map((id) => encodeId(id))).toEqual(['12345', 'corla', ENCODED]);
  expect(decodeId('12345', true)).toBe('12345');
  expect(error).not.toHaveBeenCalled();
  expect(decodeId('12345')).toBe('12345');
  expect(error).toHaveBeenCalledTimes(1);
  expect(decodeId('Q29ybGE=')).toBe('Q29ybGE=');
  expect(decodeId('')).toBeUndefined();
  error.mockRestore();
});
