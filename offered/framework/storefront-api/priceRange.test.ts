import { normalizePriceRange } from './priceRange';

const money = (amount: string, currencyCode = 'USD') => ({ amount, currencyCode });

test.each([
  ['the price that all variants share', money('80.0'), '80'],
  ['no price if its variants differ in price', money('100.0'), undefined],
  ['no price if its variants differ in currency', money('80.0', 'CAD'), undefined],
])('a listed product has %s', (_rule, maxVariantPrice, price) => {
  expect(normalizePriceRange({ minVariantPrice: money('80.0'), maxVariantPrice })?.value.toString()).toBe(
    price,
  );
});
