import Big from 'big.js';
import { stringifyBody } from './requestEndpoint';

test.each<[object, string]>([
  [
    { name: 'Ann Lee', word: "it's (a) *bit* odd!" },
    'name=Ann%20Lee&word=it%27s%20%28a%29%20%2Abit%2A%20odd%21',
  ],
  [{ size: { eu: 38 }, tags: ['a', 'b&c'] }, 'size%5Beu%5D=38&tags%5B0%5D=a&tags%5B1%5D=b%26c'],
  [{ empty: '', gone: undefined, is: false, nothing: null }, 'empty=&is=false'],
  [{ on: new Date('2026-03-01'), price: new Big('12.50') }, 'on=2026-03-01T00%3A00%3A00.000Z&price=12.5'],
])('%j is sent as a form', (body, expected) => {
  expect(stringifyBody({ ...body }, 'formData')).toBe(expected);
});

test('a JSON body is sent as an object, and one of an unknown type not at all', () => {
  const body = { name: 'Ann' };
  expect(stringifyBody(body, 'json')).toBe(body);
  expect(stringifyBody(body, 'text')).toBeUndefined();
  expect(stringifyBody(undefined, 'formData')).toBeUndefined();
});
