/*
 * Checks where the shopper's location comes from and when the content slots need it. A local
 * server plays both the IP lookup and the content host, and `navigator` gets a fake permission and
 * location service. The answers are read from `location` and `targets` at each request, so a test
 * can change them between calls.
 */
import { serve } from '@framework/http/testing/serve';
import { ContentManagementSystem, CoreContentManagementSystemProvider, Settings } from '.';
import { ContentManagementSystemLocator } from './ContentManagementSystemLocator';

const osaka = {
  location: { latitude: 34.7, longitude: 135.5, time_zone: 'Asia/Tokyo' },
  postal: { code: '530-0001' },
  city: { names: { en: 'Osaka', ja: '大阪市' } },
  subdivisions: [{ iso_code: '27' }],
  country: { iso_code: 'JP' },
  continent: { names: { en: 'Asia' } },
};
let location: object;
let targets: object[];

/**
 * The first instance is for everyone, the second only for shoppers who match the target "rain".
 */
const instances = [{ Title: 'Coats' }, { Title: 'Umbrellas', target: 'rain' }];
const server = serve(({ url }, response) => {
  const isPlace = url === '/marnic/v2/geoip/';
  response.end(JSON.stringify(isPlace ? location : { Home: { Top: { instances } }, _Targets: targets }));
});

/** Fakes the device's location service. */
const locate = jest.fn();
/**
 * Far from Osaka, so a result shows whether it came from the device or from the IP address.
 */
const paris = { latitude: 48.9, longitude: 2.3 };

/** Sets the location permission, and the shopper's answer when the app requests it. */
function setPermission(state: PermissionState, response = state) {
  // The answer takes effect only once a position is requested, as with a real prompt. The fake
  // delivers Paris even after a refusal, so the permission has to be read again to notice it.
  let current = state;
  locate.mockReset().mockImplementation((succeed) => {
    current = response;
    succeed({ coords: { accuracy: 5, ...paris } });
  });
  Object.assign(navigator, {
    geolocation: { getCurrentPosition: locate },
    permissions: { query: async () => ({ state: current }) },
  });
}

beforeEach(() => {
  Object.assign(Settings, { developmentContentHost: server.url, geoIPHost: server.url });
  // Tests replace this record with smaller ones, so it is restored before each of them.
  location = osaka;
});

/**
 * The first option allows asking for permission, the second allows the lookup by IP address. Both
 * are off if left out.
 */
const find = (...options: boolean[]) => new ContentManagementSystemLocator(...options).getCurrentLocation();

test('the location comes from the device or, if only that is allowed, from its IP address', async () => {
  setPermission('granted');
  // The fake also reports an accuracy, which is not passed on.
  expect(await find()).toEqual(paris);
  const options = { enableHighAccuracy: true, maximumAge: 1000, timeout: 20_000 };
  expect(locate).toHaveBeenCalledWith(expect.anything(), expect.anything(), options);
  setPermission('prompt', 'granted');
  await expect(find()).rejects.toThrow('Unable to get current location');
  // `setPermission` cleared the earlier calls, so this proves that no prompt was caused without
  // the first option.
  expect(locate).not.toHaveBeenCalled();
  expect(await find(true)).toEqual(paris);
  setPermission('prompt', 'denied');
  expect(await find(true, true)).toEqual({
    latitude: 34.7,
    longitude: 135.5,
    timezone: 'Asia/Tokyo',
    postalCode: '530-0001',
    city: 'Osaka',
    stateCode: '27',
    countryCode: 'JP',
    continent: 'Asia',
  });
  // The lookup may know little about an address. Fields without data must not make it fail.
  location = { country: { iso_code: 'JP' } };
  expect(await find(false, true)).toEqual({ countryCode: 'JP' });
});

test('if the device may be located but that fails, its IP address is not used instead', async () => {
  setPermission('granted');
  // Code 3 is the timeout of the geolocation standard. The same error must reach the caller,
  // although both options are on.
  locate.mockImplementation((_succeed, fail) => fail({ code: 3, message: 'Timeout expired' }));
  await expect(find(true, true)).rejects.toMatchObject({ code: 3 });
});

test('the location is used only for a document with targets', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  setPermission('denied');
  // Each call creates a new provider, so content held by an earlier instance cannot hide a change
  // of `targets` or `location`.
  const list = async (shouldFallbackToGeoIP = false) => {
    const provider = new CoreContentManagementSystemProvider({ environment: 1, propertyId: 1 });
    const content = new ContentManagementSystem(provider);
    content.shouldFallbackToGeoIP = shouldFallbackToGeoIP;
    return (await content.contentForSlot('Home', 'Top'))?.instances;
  };
  // Without targets the content arrives although the device is denied and the IP lookup is off.
  targets = [];
  expect(await list()).toEqual(instances);
  targets = [{ name: 'rain', cities: ['Osaka'] }];
  // One target is enough to need a location, and neither source is allowed here.
  await expect(list()).rejects.toThrow('Unable to get current location');
  expect(warn).toHaveBeenCalledWith(
    'CoreContentManagementSystemProvider\nError: Unable to get current location',
  );
  // The IP address leads to Osaka, which is among the cities of "rain", so both instances are
  // kept.
  expect(await list(true)).toEqual(instances);
  location = {};
  // An empty answer names no city. The target does not match, and only the instance without one
  // remains.
  expect(await list(true)).toEqual(instances.slice(0, 1));
});
