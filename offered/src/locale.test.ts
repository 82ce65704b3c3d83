import { countryData } from '@/core/countries/countryData';
import { supportedEUCountries } from '@/core/countries/supportedEUCountries';
import { setStorageValue } from '@/core/storage/storage';
import { getCurrencyCountry, getStateCode } from './locale';
import { supportedInternationalCountries } from './supportedInternationalCountries';

test('states of the US are found by name', () => {
  expect(['new york', 'Puerto Rico', '', 'NY'].map(getStateCode)).toEqual(['NY', 'PR', undefined, undefined]);
});

test('a selected currency country that does not exist is ignored', async () => {
  expect(await getCurrencyCountry()).toBeUndefined();
  await setStorageValue('currencyCountry', 'DE');
  expect(await getCurrencyCountry()).toBe('DE');
  await setStorageValue('currencyCountry', 'ZZ');
  expect(await getCurrencyCountry()).toBe('');
});

test('the other supported countries are sorted, exist, and are not served by the EU store', () => {
  expect(supportedInternationalCountries).toEqual([...new Set(supportedInternationalCountries)].sort());
  const isValid = (code: string) => countryData.has(code) && !supportedEUCountries.includes(code);
  expect(supportedInternationalCountries.filter((code) => !isValid(code))).toEqual([]);
});
