import { normalizePrice, normalizePriceRange, validateOriginalPrice } from './prices';

const money = (amount: string, currencyCode = 'USD') => ({ amount, currencyCode });

test.each([
  ['higher', money('120.00'), money('100.00'), true],
  ['equal', money('100.00'), money('100.0'), false],
  ['in another currency', money('120.00', 'CAD'), money('100.00'), false],
  ['the only price', money('120.00'), undefined, false],
])('a previous price that is %s', (_relation, before, now, isReduction) => {
  const previous = normalizePrice(before);
  expect(validateOriginalPrice(previous, normalizePrice(now))).toBe(isReduction ? previous : undefined);
});

test.each([
  ['the price that all variants share', money('80.0'), '80'],
  ['no price if its variants differ in price', money('100.0'), undefined],
  ['no price if its variants differ in currency', money('80.0', 'CAD'), undefined],
])('a listed product has %s', (_rule, maxVariantPrice, price) => {
  expect(normalizePriceRange({ minVariantPrice: money('80.0'), maxVariantPrice })?.value.toString()).toBe(
    price,
  );
});
