import { REGION } from '@/core/enums/regions';
import { includesTaxes } from './includesTaxes';

test.each([
  [REGION.EU, 'DE', true],
  // The store's own country stands for an unknown one.
  [REGION.EU, '', true],
  [REGION.EU, 'CH', false],
  [REGION.EU, 'NO', false],
  [REGION.EU, 'GB', false],
  [REGION.UK, 'GB', true],
  [REGION.JP, 'JP', true],
  [REGION.WW, 'JP', false],
  [REGION.WW, 'US', false],
  [REGION.CA, 'CA', false],
])('whether prices of the store %s for "%s" include the taxes: %s', (region, currencyCountry, expected) => {
  expect(includesTaxes({ currencyCountry, region })).toBe(expected);
});
