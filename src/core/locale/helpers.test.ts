import { getRegion } from './helpers';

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
