import { setStorageValue } from '@/core/storage/storage';
import { getCurrencyCountry } from '@/offered/locale';
import { getRegion, isCountryInEU, isCountryInWW } from './helpers';

test.each([
  ['CH', 'EU'],
  ['NO', 'EU'],
  ['TR', 'EU'],
  ['GB', 'GB'],
  ['IE', 'US'],
  ['AU', 'US'],
])('%s belongs to the region %s', (country, region) => {
  Object.assign(navigator, { languages: [`en-${country}`] });
  expect(getRegion()).toBe(region);
});

test('`isCountryInEU` and `isCountryInWW` accept only countries of their region', () => {
  expect(['GB', 'EU', 'FR', 'IE', '', undefined].filter(isCountryInEU)).toEqual(['GB', 'EU', 'FR']);
  expect(['US', 'AU', '', undefined].filter(isCountryInWW)).toEqual(['US']);
});

test('a selected currency country that does not exist is ignored', async () => {
  expect(await getCurrencyCountry()).toBeUndefined();
  await setStorageValue('currencyCountry', 'DE');
  expect(await getCurrencyCountry()).toBe('DE');
  await setStorageValue('currencyCountry', 'ZZ');
  expect(await getCurrencyCountry()).toBe('');
});
