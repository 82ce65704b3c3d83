/*
 * Checks on a fake clock when the hook lets an action run, including two calls within one render
 * and a change of the system time. `start` begins a wait without blocking the test, and `wait`
 * then moves the clock to either side of the interval's end.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useMinimumInterval } from './useMinimumInterval';

jest.useFakeTimers();

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

/** Starts waiting, and returns whether the action may run yet. */
async function start(minimumDelay: () => Promise<void>) {
  const progress = { isDone: false };
  await act(async () => void minimumDelay().then(() => (progress.isDone = true)));
  return progress;
}

test('the interval starts when the screen opens, and a refused action does not extend it', async () => {
  const { result } = await renderHook(() => useMinimumInterval());
  const validate = () => act(async () => result.current.validateDelay());
  await wait(29_000);
  expect(await validate()).toBe(false);
  await wait(1000);
  // Both calls come before the next render.
  const { validateDelay } = result.current;
  // The first call records its run outside of React's state, so the second one sees it although
  // both functions come from the same render.
  expect([validateDelay(), validateDelay()]).toEqual([true, false]);
});

test('an action waits for the rest of the interval', async () => {
  const { result } = await renderHook(() => useMinimumInterval(15_000, { noInitialDelay: true }));
  expect(await start(result.current.minimumDelay)).toEqual({ isDone: true });
  await wait(5000);
  const second = await start(result.current.minimumDelay);
  // Of the 15 seconds, 5 had passed before the second action started, so 10,000 ms were left: at
  // 9999 it still waits, and one more millisecond ends it.
  await wait(9999);
  expect(second.isDone).toBe(false);
  await wait(1);
  expect(second.isDone).toBe(true);
});

test('an action does not wait longer if the clock is set back', async () => {
  const { result } = await renderHook(() => useMinimumInterval(15_000, { noInitialDelay: true }));
  await start(result.current.minimumDelay);
  // Moves the wall clock back by an hour, but not `performance.now()`, which the hook measures
  // with. By `Date.now()`, the wait would be an hour and 15 seconds.
  jest.setSystemTime(Date.now() - 3_600_000);
  const second = await start(result.current.minimumDelay);
  await wait(15_000);
  expect(second.isDone).toBe(true);
});

const useDelayFor = ({ subject }: { subject: string }) => useMinimumInterval(15_000, { subject });

test('an action with another subject does not wait', async () => {
  const { rerender, result } = await renderHook(useDelayFor, { initialProps: { subject: 'one' } });
  // Without `noInitialDelay` the interval runs from the first render, so even the first action for
  // "one" has to wait.
  expect(await start(result.current.minimumDelay)).toEqual({ isDone: false });
  await rerender({ subject: 'two' });
  expect(await start(result.current.minimumDelay)).toEqual({ isDone: true });
});
