/*
 * Drives the hook on a fake clock and checks when it lets an action run: after the first interval,
 * after an earlier run, and for a changed subject. `start` begins a wait without blocking the
 * test, and `wait` then moves the clock.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useMinimumDelay } from './useMinimumDelay';

jest.useFakeTimers();

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

/** Runs the waiting form and tells whether it has let the action go on. */
async function start(minimumDelay: () => Promise<void>) {
  // An object rather than a boolean, so that a test can look again after more time has passed.
  const progress = { isDone: false };
  await act(async () => void minimumDelay().then(() => (progress.isDone = true)));
  return progress;
}

test('the interval runs from the opening of the screen, and a refusal does not prolong it', async () => {
  const { result } = await renderHook(() => useMinimumDelay());
  // Takes the function from `result.current` at each call, since a run is kept in React state and
  // only the next render's functions know of it.
  const validate = () => act(async () => result.current.validateDelay());
  await wait(29_000);
  expect(await validate()).toBe(false);
  await wait(1000);
  // At 30 seconds exactly, nothing is left of the interval, so the action may run. That run starts
  // a new interval, hence the refusal below.
  expect(await validate()).toBe(true);
  expect(await validate()).toBe(false);
});

test('an action waits out what is left of the interval', async () => {
  const { result } = await renderHook(() => useMinimumDelay(15_000, { noInitialDelay: true }));
  expect(await start(result.current.minimumDelay)).toEqual({ isDone: true });
  await wait(5000);
  const second = await start(result.current.minimumDelay);
  await wait(9999);
  expect(second.isDone).toBe(false);
  await wait(1);
  expect(second.isDone).toBe(true);
});

const useDelayFor = ({ subject }: { subject: string }) => useMinimumDelay(15_000, { subject });

test('something else need not wait', async () => {
  const { rerender, result } = await renderHook(useDelayFor, { initialProps: { subject: 'one' } });
  expect(await start(result.current.minimumDelay)).toEqual({ isDone: false });
  await rerender({ subject: 'two' });
  expect(await start(result.current.minimumDelay)).toEqual({ isDone: true });
});
