import { handleShopifyErrors } from './ShopifyError';

const refusals = ['A', 'B'].map((message) => ({ code: null, field: null, message }));

test.each([
  ['Unable to add', 'Unable to add - A; B'],
  [undefined, 'A; B'],
])('the error of a refusal lists all its reasons: %s', (message, expected) => {
  expect(() => handleShopifyErrors(refusals, message)).toThrow(expected);
  expect(() => handleShopifyErrors([], message)).not.toThrow();
});
