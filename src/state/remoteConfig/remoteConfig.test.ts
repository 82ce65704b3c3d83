import { recorded } from '@platform/vendors/recorded';
import { remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { store } from '@/state/store';
import { fetchAndSyncRemoteConfig, injectStoreToRemoteConfig, remoteConfigListener } from './remoteConfig';

let served: object | undefined = {};
const fetchValues = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
  if (!served) throw new Error('away');
  return new Response(JSON.stringify(served));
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

test('the values reach the store, and stay there when the service fails', async () => {
  jest.useFakeTimers();
  const error = jest.spyOn(console, 'error').mockImplementation();
  injectStoreToRemoteConfig(store);
  expect(getFlag()).toBe(remoteConfigDefaults);

  // The first fetch has nothing to activate, so there is one retry for all callers.
  const askTwice = () => [fetchAndSyncRemoteConfig(), fetchAndSyncRemoteConfig()];
  expect(await countRequests(askTwice)).toEqual([1, 2, 2]);
  expect(getFlag()).toEqual({ ...remoteConfigDefaults, remote_config_fetched: true });

  served = { wishlist_enabled: true, rum_whitelist: '["phone"]', remote_config_fetched: false };
  expect(await countRequests(fetchAndSyncRemoteConfig)).toEqual([1, 1, 1]);
  const values = { wishlist_enabled: true, rum_whitelist: '["phone"]', remote_config_fetched: true };
  expect(getFlag()).toEqual({ ...remoteConfigDefaults, ...values });

  served = undefined;
  recorded.length = 0;
  await countRequests(fetchAndSyncRemoteConfig);
  expect(getFlag()).toMatchObject(values);
  expect(recorded).toContainEqual(
    expect.objectContaining({
      args: [expect.objectContaining({ tags: expect.objectContaining({ name: 'remote-config-fetch' }) })],
    }),
  );
  error.mockRestore();
});

test('an update of the service counts only if it changes a value', async () => {
  const onChange = jest.fn();
  const stop = remoteConfigListener(onChange);
  served = { wishlist_enabled: true, rum_whitelist: '["phone"]', remote_config_fetched: false };
  await jest.advanceTimersByTimeAsync(60_000);
  expect(onChange).not.toHaveBeenCalled();
  served = { wishlist_enabled: false };
  await jest.advanceTimersByTimeAsync(60_000);
  expect(onChange).toHaveBeenCalledTimes(1);
  stop();
});
