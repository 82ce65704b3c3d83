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
