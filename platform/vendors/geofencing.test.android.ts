import { enterZone, exitZone } from '@tests/phone/geofencing';
import { grantedPermissions } from '@tests/phone/permissions';
import { AppState, PermissionsAndroid } from 'react-native';
import { startGeoTriggering, startGeoTriggeringOnceAllowed } from '@/reports/geofencing/geofencing';
import { isGeoTriggeringRunning, onZone } from './geofencing';

const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION } = PermissionsAndroid.PERMISSIONS;

test('starts watching stores once the exact location is allowed, without an error before', async () => {
  grantedPermissions.add(ACCESS_COARSE_LOCATION);
  await startGeoTriggeringOnceAllowed();
  await startGeoTriggering();
  expect(await isGeoTriggeringRunning()).toBe(false);

  grantedPermissions.add(ACCESS_FINE_LOCATION);
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('active');
  await new Promise(setImmediate);
  expect(await isGeoTriggeringRunning()).toBe(true);
});

test('a zone has the same id when it is entered and left', async () => {
  grantedPermissions.add(ACCESS_FINE_LOCATION);
  await startGeoTriggering();
  const events: unknown[] = [];
  onZone('enterZone', (event) => events.push(event));
  onZone('exitZone', (event) => events.push(event));
  // Without waiting after `onZone`: events from while the app was closed are reported as soon as it starts.
  const soho = { id: 'soho', name: 'Soho', customData: { store: 'soho' } };
  enterZone(soho);
  exitZone(soho);
  const zoneInfo = expect.objectContaining({ ID: 'soho', customData: { store: 'soho' } });
  expect(events).toEqual([expect.objectContaining({ zoneInfo }), expect.objectContaining({ zoneInfo })]);
});
