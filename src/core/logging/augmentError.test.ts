import { augmentError } from './augmentError';

const httpError = () => ({ message: 'Refused', request: { response: '{"a":1}' } });

test.each<[unknown, string, string]>([
  [new Error('Refused'), 'Refused | cart', 'cart | Refused'],
  [{ message: 'Refused', request: { response: '' } }, 'Refused | cart', 'cart | Refused'],
  [httpError(), 'Refused | {"a":1} | cart', 'cart | Refused | {"a":1}'],
  ['Refused', 'Refused | cart', 'Refused | cart'],
  [null, 'cart', 'cart'],
])('the message of %p is extended', (error, appended, prepended) => {
  const copy = () => (typeof error === 'object' && error ? Object.create(error) : error);
  expect(augmentError('cart', copy()).message).toBe(appended);
  expect(augmentError('cart', copy(), { prepend: true }).message).toBe(prepended);
});

test.each([new Error('Refused'), new DOMException('Refused')])('%p stays the same object', (error) => {
  expect(augmentError('cart', augmentError('fetch', error))).toBe(error);
  expect(error.message).toBe('Refused | fetch | cart');
});
