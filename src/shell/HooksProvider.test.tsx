import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setExpirationStorageValue } from '@/core/storage/expiration';
import { connectStore } from '@/core/store/connectedStore';
import { setStoreFlag } from '@/core/store/flags';
import { store } from '@/state/store';
import { HooksProvider } from './HooksProvider';

jest.useFakeTimers();
beforeAll(() => connectStore(store));

const MINUTE = 60_000;
const getZone = () => store.getState().flags.lastZoneInfo?.ID;
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Enters a store whose zone expires after some minutes. */
async function enter(ID: string, minutes: number) {
  await setExpirationStorageValue('lastZoneInfo', { ID }, minutes * MINUTE);
  await act(async () => setStoreFlag('lastZoneInfo', { ID }));
}

test('an expired zone is removed', async () => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('away'));
  const app = await render(
    <Provider store={store}>
      <HooksProvider>{null}</HooksProvider>
    </Provider>,
  );
  await enter('soho', 2);
  await wait(1.5 * MINUTE);
  expect(getZone()).toBe('soho');
  await enter('ginza', 2);
  // A new zone restarts the interval.
  await wait(MINUTE);
  expect(getZone()).toBe('ginza');
  await wait(2 * MINUTE);
  expect(getZone()).toBeUndefined();
  app.unmount();
  expect(jest.getTimerCount()).toBe(0);
});
