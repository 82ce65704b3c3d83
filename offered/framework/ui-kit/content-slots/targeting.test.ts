import { CoreContentManagementSystemProvider } from './CoreContentManagementSystemProvider';

const provider = new CoreContentManagementSystemProvider({ environment: 1, propertyId: 1 });
const osaka = { city: 'Osaka', countryCode: 'JP', latitude: 34.7, longitude: 135.5, stateCode: '27' };
const zone = Intl.DateTimeFormat().resolvedOptions().timeZone;
const kansai = { north: 35.8, east: 136.5, south: 33.4, west: 134.2 };

beforeAll(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 1, 1, 30) });
});
afterAll(() => {
  jest.useRealTimers();
});

test.each<[string, object, object | undefined, boolean]>([
  ['everywhere', {}, undefined, true],
  ['an empty list of cities', { cities: [] }, undefined, true],
  ['the city', { cities: ['Kobe', 'Osaka'] }, osaka, true],
  ['another city', { cities: ['Kobe'] }, osaka, false],
  ['the country, but another state', { countries: ['JP'], states: ['13'] }, osaka, false],
  ["a postal code, if the device's is unknown", { postalCodes: ['530-0001'] }, osaka, false],
  ['a country, if the location is unknown', { countries: ['JP'] }, undefined, false],
  ['the region', { regions: [{ ...kansai, north: 34 }, kansai] }, osaka, true],
  ['another region', { regions: [{ ...kansai, north: 34 }] }, osaka, false],
  ['a region, if the location is unknown', { regions: [kansai] }, {}, false],
  ['a night', { hours: ['22:00', '02:00'] }, undefined, true],
  ['an evening', { hours: ['18:00', '01:30'] }, undefined, false],
  ['the early morning', { hours: ['01:30', '06:00'] }, undefined, true],
  ['the time zone', { timeZones: [zone] }, undefined, true],
  ['another time zone', { timeZones: ['Pacific/Apia'] }, undefined, false],
])('shows content only where and when its target allows it: %s', async (_name, target, location, isShown) => {
  const umbrellas = { target: 'rain' };
  const context = { locator: { getCurrentLocation: async () => location ?? {} } };
  const coats = {};
  const targets = [{ cities: ['Kyiv'] }, { name: 'rain', ...target }];
  expect(await provider.targetInstances([coats, umbrellas], targets, context)).toEqual(
    isShown ? [coats, umbrellas] : [coats],
  );
});
