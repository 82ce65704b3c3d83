/*
 * Renders the inspectors and operates them by their button labels. Each test first fills a store
 * or records calls, then compares the text on screen. Where something is cleared, it also reads
 * the store again, since an empty screen alone wouldn't prove which entries were deleted.
 */
import { secureStorage } from '@platform/storage/secureStorage';
import { getAllKeys, multiSet } from '@platform/storage/storage';
import * as geofencing from '@platform/vendors/geofencing';
import { recordCall } from '@platform/vendors/recordedCalls';
import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import AsyncStorageInspector from './AsyncStorageInspector';
import SecureStorageInspector from './SecureStorageInspector';
import VendorCallsInspector from './VendorCallsInspector';

/**
 * The asynchronous `act` lets promises started by the press settle before the test goes on.
 */
const press = (label: string) => act(async () => fireEvent.press(screen.getByText(label)));

test('the key-value store is shown and cleared, with the attestation token masked', async () => {
  await multiSet([
    ['region', 'JP'],
    ['appCheckToken', 'live-token'],
  ]);
  await renderAsync(<AsyncStorageInspector />);
  // The key stays visible and just its value is masked.
  const entries = [
    ['region', 'JP'],
    ['appCheckToken', '••••••••'],
  ];
  expect(await screen.findByText(JSON.stringify(entries, null, 2))).toBeTruthy();
  await press('Clear AsyncStorage');
  expect(await screen.findByText('[]')).toBeTruthy();
  expect(await getAllKeys()).toEqual([]);
});

test('only the keys of the secure storage are shown, and only those of the default service are deleted', async () => {
  await secureStorage().set('salt', 'a-secret');
  // This service's key must neither be listed nor deleted, as the inspector opens the storage
  // without a service name.
  await secureStorage('Ecommerce-Service').set('token', 'a-secret');
  await renderAsync(<SecureStorageInspector />);
  expect(await screen.findByText('[\n  "salt"\n]')).toBeTruthy();
  await press('Clear SensitiveInfo');
  expect(await screen.findByText('[]')).toBeTruthy();
  expect(await secureStorage('Ecommerce-Service').keys()).toEqual(['token']);
});

test('calls to outside services are listed, and a visit to a store can be simulated', async () => {
  const visits: unknown[] = [];
  geofencing.onZone('enterZone', (visit) => visits.push(visit));
  await geofencing.startGeoTriggering();
  await renderAsync(<VendorCallsInspector />);
  // `JSON.stringify` throws for an object that contains itself, so this covers the fallback to
  // `String`.
  const circular: { self?: unknown } = {};
  circular.self = circular;
  recordCall('crashReporting', 'captureException', new Error('Refused'), circular);
  recordCall('analytics', 'screen_view', { screen_name: 'bag' });
  // The calls were recorded after the first render, and the list isn't subscribed to them. The
  // press also refreshes it.
  await press('Enter Store');
  // The newest call comes first. The matcher collapses the line break between calls to a space.
  expect(
    screen.getByText(
      /^analytics.screen_view {"screen_name":"bag"} crashReporting.captureException Error: Refused/,
    ),
  ).toBeTruthy();
  expect(visits).toEqual([{ zoneInfo: expect.objectContaining({ ID: 'canal-yard' }) }]);
});
