import { recordedCalls } from '@platform/vendors/recordedCalls';
import { connectStore } from '@/core/store/connectedStore';
import { remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { store } from '@/state/store';
import { fetchAndSyncRemoteConfig, remoteConfigListener } from './remoteConfig';

let serverValues: object | undefined = {};
const fetchValues = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
  if (!serverValues) throw new Error('away');
  return new Response(JSON.stringify(serverValues));
});
const getFlag = () => store.getState().flags.remoteConfig;

/** Counts the requests during `run`; a retry comes after 100 ms. */
async function countRequests(run: () => unknown): Promise<number[]> {
  fetchValues.mockClear();
  run();
  const counts = [];
  for (const ms of [99, 1, 1000]) {
    await jest.advanceTimersByTimeAsync(ms);
    counts.push(fetchValues.mock.calls.length);
  }
  return counts;
}

beforeAll(() => connectStore(store));

test('fetched values are stored, and stay when the service fails', async () => {
  jest.useFakeTimers();
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  expect(getFlag()).toBe(remoteConfigDefaults);

  // The first fetch has nothing to activate, so there is one retry for all callers.
  const fetchTwice = () => [fetchAndSyncRemoteConfig(), fetchAndSyncRemoteConfig()];
  expect(await countRequests(fetchTwice)).toEqual([1, 2, 2]);
  expect(getFlag()).toEqual({ ...remoteConfigDefaults, remote_config_fetched: true });

  serverValues = { wishlist_enabled: true, rum_whitelist: '["phone"]', remote_config_fetched: false };
  expect(await countRequests(fetchAndSyncRemoteConfig)).toEqual([1, 1, 1]);
  const values = { wishlist_enabled: true, rum_whitelist: '["phone"]', remote_config_fetched: true };
  expect(getFlag()).toEqual({ ...remoteConfigDefaults, ...values });

  serverValues = undefined;
  recordedCalls.length = 0;
  await countRequests(fetchAndSyncRemoteConfig);
  expect(getFlag()).toMatchObject(values);
  expect(recordedCalls).toContainEqual(
    expect.objectContaining({
      args: [expect.objectContaining({ tags: expect.objectContaining({ name: 'remote-config-fetch' }) })],
    }),
  );
  consoleError.mockRestore();
});

test('the listener is called only if an update changes a value', async () => {
  const onChange = jest.fn();
  const unsubscribe = remoteConfigListener(onChange);
  serverValues = { wishlist_enabled: true, rum_whitelist: '["phone"]', remote_config_fetched: false };
  await jest.advanceTimersByTimeAsync(60_000);
  expect(onChange).not.toHaveBeenCalled();
  serverValues = { wishlist_enabled: false };
  await jest.advanceTimersByTimeAsync(60_000);
  expect(onChange).toHaveBeenCalledTimes(1);
  unsubscribe();
});
