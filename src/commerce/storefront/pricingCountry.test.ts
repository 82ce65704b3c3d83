import { connectApp } from '@services/testing/connectApp';
import { REGION } from '@/core/enums/regions';
import { regionSettings } from '@/core/locale/regionSettings';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValues } from '@/core/storage/storage';
import { pricingCountryQuery } from './pricingCountry';

connectApp();

test.each([
  [REGION.EU, 'DE', true],
  [REGION.EU, 'CH', false],
  [REGION.EU, 'NO', false],
  [REGION.EU, 'GB', false],
  [REGION.UK, 'GB', true],
  [REGION.JP, 'JP', true],
  [REGION.WW, 'JP', false],
  [REGION.WW, 'US', false],
  [REGION.CA, 'CA', false],
  // The shop uses its own country's prices for a country that is unknown, or that it doesn't serve.
  [REGION.EU, '', true],
  [REGION.EU, 'US', true],
  [REGION.UK, 'US', true],
  [REGION.JP, 'US', true],
  [REGION.WW, 'DE', false],
])('whether prices of the store %s for "%s" include the taxes: %s', async (region, selected, expected) => {
  await setStorageValues({ [AsyncStorageKeys.Region]: region, [AsyncStorageKeys.CurrencyCountry]: selected });
  queryClient.clear();
  const country = await pricingCountryQuery().fetch();
  expect(regionSettings[region].taxInclusiveCountries.includes(country?.isoCode ?? '')).toBe(expected);
});
