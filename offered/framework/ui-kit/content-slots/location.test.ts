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

const instances = [{ Title: 'Coats' }, { Title: 'Umbrellas', target: 'rain' }];
const server = serve(({ url }, response) => {
  const isGeoIPRequest = url === '/marnic/v2/geoip/';
  response.end(
    JSON.stringify(isGeoIPRequest ? location : { Home: { Top: { instances } }, _Targets: targets }),
  );
});

/** Fakes the device's location service. */
const locate = jest.fn();
const paris = { latitude: 48.9, longitude: 2.3 };

/** Sets the location permission, and its new state after the app has requested it. */
function setPermission(state: PermissionState, requestedState = state) {
  let current = state;
  locate.mockReset().mockImplementation((succeed) => {
    current = requestedState;
    succeed({ coords: { accuracy: 5, ...paris } });
  });
  Object.assign(navigator, {
    geolocation: { getCurrentPosition: locate },
    permissions: { query: async () => ({ state: current }) },
  });
}

beforeEach(() => {
  Object.assign(Settings, { developmentContentHost: server.url, geoIPHost: server.url });
  location = osaka;
});

const findLocation = (...options: boolean[]) =>
  new ContentManagementSystemLocator(...options).getCurrentLocation();

test('the location comes from the device, or from its IP address if only that is allowed', async () => {
  setPermission('granted');
  expect(await findLocation()).toEqual(paris);
  const options = { enableHighAccuracy: true, maximumAge: 1000, timeout: 20_000 };
  expect(locate).toHaveBeenCalledWith(expect.anything(), expect.anything(), options);
  setPermission('prompt', 'granted');
  await expect(findLocation()).rejects.toThrow('Unable to get current location');
  expect(locate).not.toHaveBeenCalled();
  expect(await findLocation(true)).toEqual(paris);
  setPermission('prompt', 'denied');
  expect(await findLocation(true, true)).toEqual({
    latitude: 34.7,
    longitude: 135.5,
    timezone: 'Asia/Tokyo',
    postalCode: '530-0001',
    city: 'Osaka',
    stateCode: '27',
    countryCode: 'JP',
    continent: 'Asia',
  });
  location = { country: { iso_code: 'JP' } };
  expect(await findLocation(false, true)).toEqual({ countryCode: 'JP' });
});

test('the IP address is not used if locating the device fails', async () => {
  setPermission('granted');
  locate.mockImplementation((_succeed, fail) => fail({ code: 3, message: 'Timeout expired' }));
  await expect(findLocation(true, true)).rejects.toMatchObject({ code: 3 });
});

test('the location is used only for a document with targets', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  setPermission('denied');
  const loadInstances = async (shouldFallbackToGeoIP = false) => {
    const provider = new CoreContentManagementSystemProvider({ environment: 1, propertyId: 1 });
    const content = new ContentManagementSystem(provider);
    content.shouldFallbackToGeoIP = shouldFallbackToGeoIP;
    return (await content.contentForSlot('Home', 'Top'))?.instances;
  };
  targets = [];
  expect(await loadInstances()).toEqual(instances);
  targets = [{ name: 'rain', cities: ['Osaka'] }];
  await expect(loadInstances()).rejects.toThrow('Unable to get current location');
  expect(warn).toHaveBeenCalledWith(
    'CoreContentManagementSystemProvider\nError: Unable to get current location',
  );
  expect(await loadInstances(true)).toEqual(instances);
  location = {};
  expect(await loadInstances(true)).toEqual(instances.slice(0, 1));
});
