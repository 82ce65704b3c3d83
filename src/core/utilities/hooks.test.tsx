import { act, renderHook } from '@testing-library/react-native';
import { useDebouncedValue } from './useDebouncedValue';
import { useIsTrueFor } from './useIsTrueFor';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a debounced value changes when its input has been stable for the delay', async () => {
  const { result, rerender } = await renderHook(
    ({ text }: { text: string }) => useDebouncedValue(text, 250),
    {
      initialProps: { text: 'a' },
    },
  );
  await rerender({ text: 'ab' });
  await act(async () => jest.advanceTimersByTime(200));
  await rerender({ text: 'abc' });
  await act(async () => jest.advanceTimersByTime(200));
  expect(result.current).toBe('a');
  await act(async () => jest.advanceTimersByTime(50));
  expect(result.current).toBe('abc');
});

test('`useIsTrueFor` restarts its timer when the condition changes', async () => {
  const { result, rerender } = await renderHook(
    ({ isWaiting }: { isWaiting: boolean }) => useIsTrueFor(isWaiting, 240),
    { initialProps: { isWaiting: true } },
  );
  expect(result.current).toBe(false);
  await act(async () => jest.advanceTimersByTime(240));
  expect(result.current).toBe(true);
  await rerender({ isWaiting: false });
  expect(result.current).toBe(false);
  await rerender({ isWaiting: true });
  expect(result.current).toBe(false);
});
