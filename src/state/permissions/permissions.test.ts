import { recorded } from '@platform/vendors/recorded';
import {
  cameraPermission,
  getLocationAccuracyPermission,
  locationPermission,
  requestLocationAccuracyPermission,
} from './permissions';

const GRANTED = 'Location permission granted.';
const REFUSED = 'Location permission not granted.';

const getNotes = () =>
  recorded.filter(({ call }) => call === 'addBreadcrumb').map(({ args }) => Object(args[0]).message);

/** Opens a browser page with this permission, and a shopper who answers as given. */
function open(state: PermissionState, answer = state) {
  let current = state;
  const ask = jest.fn((onAnswer: () => void) => {
    current = answer;
    onAnswer();
  });
  Object.assign(navigator, {
    permissions: { query: async () => ({ state: current }) },
    geolocation: { getCurrentPosition: ask },
  });
  return ask;
}

const error = jest.spyOn(console, 'error').mockImplementation();
beforeEach(() => {
  recorded.length = 0;
  error.mockClear();
});

test.each<[string, PermissionState, PermissionState, string, string[]]>([
  ['is not asked after allowing it', 'granted', 'denied', 'granted', []],
  ['is not asked after denying it permanently', 'denied', 'granted', 'blocked', []],
  ['may agree', 'prompt', 'granted', 'granted', [GRANTED]],
  ['may refuse for good', 'prompt', 'denied', 'denied', [REFUSED]],
  ['may leave it open', 'prompt', 'prompt', 'denied', [REFUSED]],
])('the shopper %s', async (_case, state, answer, status, notes) => {
  const ask = open(state, answer);
  expect(await locationPermission.request()).toBe(status);
  expect(ask).toHaveBeenCalledTimes(notes.length);
  expect(getNotes()).toEqual(notes);
});

test.each([
  ['fails', new Error('down'), 'blocked', 1],
  ['has no such permission', new TypeError('camera'), 'unavailable', 0],
])('a device that %s counts as denying the permission', async (_case, failure, status, logged) => {
  Object.assign(navigator, { permissions: { query: () => Promise.reject(failure) } });
  expect(await cameraPermission.check()).toBe(status);
  expect(await cameraPermission.request()).toBe(status);
  expect(error).toHaveBeenCalledTimes(2 * logged);
  expect(await getLocationAccuracyPermission()).toBe('reduced');
});

test('the exact location is requested only if the app may not know it yet', async () => {
  const ask = open('prompt', 'granted');
  await requestLocationAccuracyPermission();
  await requestLocationAccuracyPermission();
  expect(ask).toHaveBeenCalledTimes(1);
  expect(await getLocationAccuracyPermission()).toBe('full');
  expect(getNotes()).toEqual([GRANTED, GRANTED]);
});
