import { normalizePrice, validateOriginalPrice } from './prices';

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
