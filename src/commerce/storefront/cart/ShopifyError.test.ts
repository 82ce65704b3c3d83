import { ShopifyError } from './ShopifyError';

const refusals = ['A', 'B'].map((message) => ({ code: null, field: null, message }));

test.each([
  ['Unable to add', 'Unable to add - A; B'],
  [undefined, 'A; B'],
])('the error of a refusal contains all messages: %s', (message, expected) => {
  expect(new ShopifyError(refusals, message).message).toBe(expected);
});

test.each([
  ['MAXIMUM_EXCEEDED', 'Only 2 per customer.', 'limit', 'Only 2 per customer.'],
  ['VALIDATION_CUSTOM', 'Only with a gift bag.', undefined, 'Only with a gift bag.'],
  ['INVALID', "The product 'Tee' has a quantity limit of 1.", 'limit', undefined],
  ['INVALID', 'No.', undefined, undefined],
])('a refusal with the code %s and the message "%s"', (code, message, reason, displayMessage) => {
  const error = new ShopifyError([{ code, message }]);
  expect([error.reason, error.displayMessage]).toEqual([reason, displayMessage]);
});
