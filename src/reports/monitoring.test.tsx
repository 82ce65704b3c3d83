import { recordedCalls } from '@platform/vendors/recordedCalls';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { connectStore } from '@/core/store/connectedStore';
import { setStoreFlag } from '@/core/store/flags';
import { remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { getDeviceId } from '@/core/utilities/device';
import { store } from '@/state/store';
import { setDatadogUser, startView, useMonitoring } from './monitoring';

const getCalls = () =>
  recordedCalls.flatMap(({ module, call, args }) => (module === 'monitoring' ? [[call, ...args]] : []));

const setAllowlist = (rum_whitelist: string) =>
  act(async () => setStoreFlag('remoteConfig', { ...remoteConfigDefaults, rum_whitelist }));

const openScreen = (path: string) => startView(path, {});

beforeAll(() => connectStore(store));

test('a device is monitored only while it is on the allowlist', async () => {
  const deviceId = await getDeviceId();
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  await renderHook(useMonitoring, { wrapper });
  setDatadogUser({ id: 'c1', email: null, firstName: 'Ann', lastName: null });
  openScreen('/bag');
  for (const text of ['', 'no JSON', '["another"]', '[7]', `["${deviceId}", 7]`]) await setAllowlist(text);
  expect(getCalls()).toEqual([]);

  // Data from before the start is sent now.
  await setAllowlist(JSON.stringify(['another', deviceId]));
  await setAllowlist(JSON.stringify([deviceId]));
  const firstPartyHosts = [
    expect.stringMatching(/^www-us/),
    expect.stringMatching(/^shop-us/),
    expect.stringMatching(/^vosk/),
  ];
  expect(getCalls()).toEqual([
    ['startMonitoring', { applicationId: expect.any(String), firstPartyHosts }],
    ['startReplay'],
    ['setUser', { id: 'c1', name: 'Ann ' }],
    ['startView', expect.objectContaining({ key: 'bag', name: '/bag' })],
  ]);

  recordedCalls.length = 0;
  await setAllowlist('[]');
  openScreen('/shop');
  expect(getCalls()).toEqual([['stopMonitoring']]);

  await setAllowlist(JSON.stringify([deviceId]));
  recordedCalls.length = 0;
  const screens = [
    ['//shop/PDP/abc?x=1', '/shop/PDP/abc?x=1', '//shop/PDP/abc?x=1'],
    ['/drawings/:id/:size', 'drawings/:id/:size', '/drawings/:id'],
  ] as const;
  for (const [path] of screens) openScreen(path);
  expect(getCalls()).toEqual(
    screens.map(([, key, name]) => ['startView', expect.objectContaining({ key, name })]),
  );
});
