import { recordedCalls } from '@platform/vendors/recordedCalls';
import { cameraPermission, locationPermission } from './permissions';

const GRANTED = 'Location permission granted.';
const REFUSED = 'Location permission not granted.';

const getBreadcrumbs = () =>
  recordedCalls.filter(({ call }) => call === 'addBreadcrumb').map(({ args }) => Object(args[0]).message);

/** Sets the permission's state, and the shopper's response to the prompt. */
function mockPermission(state: PermissionState, response = state) {
  let current = state;
  const prompt = jest.fn((onResponse: () => void) => {
    current = response;
    onResponse();
  });
  Object.assign(navigator, {
    permissions: { query: async () => ({ state: current }) },
    geolocation: { getCurrentPosition: prompt },
  });
  return prompt;
}

const consoleError = jest.spyOn(console, 'error').mockImplementation();
beforeEach(() => {
  recordedCalls.length = 0;
  consoleError.mockClear();
});

test.each<[string, PermissionState, PermissionState, string, string[]]>([
  ['is not prompted if it is granted', 'granted', 'denied', 'granted', []],
  ['is not prompted if it is blocked', 'denied', 'granted', 'blocked', []],
  ['grants it', 'prompt', 'granted', 'granted', [GRANTED]],
  ['denies it permanently', 'prompt', 'denied', 'denied', [REFUSED]],
  ['closes the prompt', 'prompt', 'prompt', 'denied', [REFUSED]],
])('requesting the location: the shopper %s', async (_case, state, response, status, breadcrumbs) => {
  const prompt = mockPermission(state, response);
  expect(await locationPermission.request()).toBe(status);
  expect(prompt).toHaveBeenCalledTimes(breadcrumbs.length);
  expect(getBreadcrumbs()).toEqual(breadcrumbs);
});

test.each([
  ['fails', new Error('down'), 'blocked', 1],
  ['has no such permission', new TypeError('camera'), 'unavailable', 0],
])('a device that %s does not grant the permission', async (_case, failure, status, errorCount) => {
  Object.assign(navigator, { permissions: { query: () => Promise.reject(failure) } });
  expect(await cameraPermission.check()).toBe(status);
  expect(await cameraPermission.request()).toBe(status);
  expect(consoleError).toHaveBeenCalledTimes(2 * errorCount);
});
