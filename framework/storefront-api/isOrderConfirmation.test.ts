import { isOrderConfirmation } from './isOrderConfirmation';

test.each([
  ['/checkouts/cn/1/thank-you', true],
  ['/checkouts/cn/1/en-us/thank-you?key=2', true],
  ['/12/checkouts/1/thank_you#map', true],
  ['/products/thank-you', false],
  ['/products/thank-you-card', false],
  ['/checkouts/cn/1/thank-you-card', false],
  ['/checkouts/cn/1/thank-you/survey', false],
  ['/checkouts/cn/1/information?next=/thank-you', false],
  ['/products/thank-you?from=/checkouts/cn/1/thank-you', false],
])('%s is the URL of a placed order: %s', (path, isConfirmation) => {
  expect(isOrderConfirmation(`https://shop.test${path}`)).toBe(isConfirmation);
});
