import { CLOTHING_LINE } from '@/core/enums/styleQuiz';
import { decodeArrayBufferResponse } from './decodeArrayBufferResponse';
import { addressNormalizer, formatVoskPrice, getTrackingUrl, numToRoman, serializeQuery } from './formatting';
import { applyIfValid, multiApplyIfValid, trampoline } from './functions';
import { enumToObject, getObjectKeyByValue, reverseArray } from './records';

test('`multiApplyIfValid` requires all values, and `trampoline` calls returned functions', () => {
  expect(multiApplyIfValid([1, 2], ([first, second]) => first + second)).toBe(3);
  expect(multiApplyIfValid([1, null], () => 'called')).toBeUndefined();
  expect(multiApplyIfValid([], () => 'called')).toBe('called');
  expect(trampoline((a: number) => (b: number) => () => a + b)(2)).toBe(4);
});

test('`enumToObject` returns for each value of an enumeration whether it is selected', () => {
  expect(enumToObject(CLOTHING_LINE)).toEqual({ womenswear: false, menswear: false, kidswear: false });
  expect(enumToObject(CLOTHING_LINE, ['menswear', 'other'])).toEqual({
    womenswear: false,
    menswear: true,
    kidswear: false,
  });
  expect(getObjectKeyByValue('b', { first: 'a', second: 'b', third: 'b' })).toBe('second');
});

test('a list is reversed in a copy', () => {
  const list = ['a', 'b'];
  expect(reverseArray(list)).toEqual(['b', 'a']);
  expect(list).toEqual(['a', 'b']);
});

test("a customer's name and address take two lines", () => {
  const address = { address1: '12 Main St', city: 'Boston', state: 'MA', postalCode: null };
  expect(addressNormalizer(address, { firstName: 'Ann', lastName: 'Lee' })).toBe(
    'Ann Lee, 12 Main St\nBoston, MA ',
  );
  expect(addressNormalizer(address, null)).toBeUndefined();
});

test('an amount with one fraction digit gets a trailing zero', () => {
  const amounts = ['12.5', '12', '12.345', ''].map((amount) => formatVoskPrice({ amount }).amount);
  expect(amounts).toEqual(['12.50', '12', '12.345', '']);
  expect(formatVoskPrice(undefined)).toBeUndefined();
});

test('numbers are written in Roman numerals', () => {
  expect([0, 1994, 4000, 3.9].map(numToRoman)).toEqual(['', 'MCMXCIV', 'MMMM', 'III']);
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

test('a query omits missing parameters', () => {
  expect(serializeQuery({ q: 'red & blue', page: 0, next: null, none: undefined })).toBe(
    'q=red%20%26%20blue&page=0&next=',
  );
});

test('a response body is decoded as text, and parsed if it is a JSON object', () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const decode = (text: string) =>
    decodeArrayBufferResponse({ status: 200, data: new TextEncoder().encode(text).buffer });
  expect(decode('{"name":"靴"}')).toEqual({
    decodedData: { name: '靴' },
    updatedResponse: { status: 200, data: '{"name":"靴"}' },
  });
  expect(decodeArrayBufferResponse({ data: '{"name":"靴"}' }).decodedData).toEqual({ name: '靴' });
  expect(decode('[1]').decodedData).toBeUndefined();
  expect(decode('<html>').updatedResponse.data).toBe('<html>');
  consoleError.mockRestore();
});

test('a function is called only with existing values', () => {
  const double = (value: number) => value * 2;
  expect([0, null, undefined].map((value) => applyIfValid(value, double))).toEqual([0, undefined, undefined]);
  expect(applyIfValid(1, double, false)).toBeUndefined();
});
