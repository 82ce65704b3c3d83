import { subscribe } from '@framework/engagement/service/eventBus';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import { refetchStaleData } from '@/core/query/resume';
import { store } from '@/state/store';
import { useFeedRefresh } from './useFeedRefresh';
import { useUpdateGreeting } from './useUpdateGreeting';

jest.useFakeTimers();

const MINUTE_MS = 60_000;
let refreshes = 0;
subscribe('attributesChanged', () => {
  refreshes += 1;
});

async function renderFeedRefresh() {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { rerender, result } = await renderHook(useFeedRefresh, { initialProps: true });
  const changeState = listen.mock.calls.at(-1)?.[1];
  refreshes = 0;
  return {
    setMagazineVisible: rerender,
    pull: () =>
      act(async () => {
        const pulled = result.current();
        await jest.advanceTimersByTimeAsync(2500);
        await pulled;
      }),
    setAppState: (state: AppStateStatus) => changeState?.(state),
  };
}

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('returning after more than five minutes reloads the feed, and again a minute later does not', async () => {
  const { setAppState } = await renderFeedRefresh();
  for (const [minutes, total] of [
    [4, 0],
    [2, 1],
    [1, 1],
  ] as const) {
    setAppState('background');
    await wait(minutes * MINUTE_MS);
    setAppState('active');
    expect(refreshes).toBe(total);
  }
  await wait(6 * MINUTE_MS);
  setAppState('inactive');
  setAppState('active');
  expect(refreshes).toBe(1);
});

test('returning from another tab or feed after more than five minutes reloads the feed', async () => {
  const { setMagazineVisible } = await renderFeedRefresh();
  await setMagazineVisible(false);
  await wait(5 * MINUTE_MS);
  await setMagazineVisible(true);
  expect(refreshes).toBe(0);
  await setMagazineVisible(false);
  await wait(1);
  await setMagazineVisible(true);
  expect(refreshes).toBe(1);
});

test('pull-to-refresh restarts the five minutes, and reloads at most once in 15 seconds', async () => {
  const { setAppState, pull } = await renderFeedRefresh();
  for (const [seconds, total] of [
    [10, 0],
    [5, 1],
    [10, 1],
  ] as const) {
    await wait(seconds * 1000);
    await pull();
    expect(refreshes).toBe(total);
  }
  setAppState('background');
  await wait(4.75 * MINUTE_MS);
  setAppState('active');
  expect(refreshes).toBe(1);
});

test.each([
  [22, 'Good Evening', 'Tuesday, January 1st, 2030'],
  [31, 'Good Morning', 'Wednesday, January 2nd, 2030'],
])('returning %d hours after midnight shows the greeting "%s"', async (hours, greeting, dateToday) => {
  jest.setSystemTime(new Date(2030, 0, 1, 9));
  await renderHook(useUpdateGreeting, { wrapper });
  jest.setSystemTime(new Date(2030, 0, 1, hours));
  act(refetchStaleData);
  await waitFor(() => expect(TarvikService.dynamicData).toMatchObject({ dateToday, greeting }));
});
