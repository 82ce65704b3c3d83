import { connectApp } from '@services/testing/connectApp';
import { fetchCountries } from './fetchCountries';

connectApp();

test('the countries that the shop sells to have their names', async () => {
  expect(await fetchCountries()).toContainEqual({ isoCode: 'AU', name: 'Australia' });
});
