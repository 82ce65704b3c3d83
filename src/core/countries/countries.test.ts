import { countries } from 'countries-list';
import { countryData } from './countryData';
import { getProvinces, shopifyCountryNames } from './provinces';
import { supportedEUCountries } from './supportedEUCountries';

test('the list of supported countries is sorted, and contains only real countries', () => {
  expect(supportedEUCountries).toContain('FR');
  expect(supportedEUCountries).toEqual([...new Set(supportedEUCountries)].sort());
  expect(supportedEUCountries.filter((code) => !countryData.has(code))).toEqual([]);
  expect(supportedEUCountries).not.toContain('IE');
});

test('our currency table matches the `countries-list` package', () => {
  // Antarctica has no currency.
  const published = Object.entries(countries).filter(([, { currency }]) => currency.length > 0);
  expect(Object.fromEntries(countryData)).toEqual(
    Object.fromEntries(published.map(([code, { currency }]) => [code, { currency: currency[0] }])),
  );
});

test('every country is listed once, and so is each of its provinces', () => {
  const codes = Object.keys(shopifyCountryNames);
  expect(new Set(Object.values(shopifyCountryNames)).size).toBe(codes.length);
  // The missing countries are listed as states of the US.
  const missingCodes = [...countryData.keys()].filter((code) => !codes.includes(code));
  expect(missingCodes).toEqual(['AS', 'FM', 'GU', 'MH', 'MP', 'PR', 'PW', 'VI']);
  for (const country of codes) {
    const provinces = getProvinces(country);
    expect(new Set(provinces.map(({ code }) => code)).size).toBe(provinces.length);
    expect(new Set(provinces.map(({ name }) => name)).size).toBe(provinces.length);
  }
});
