import { act, renderHook } from '@testing-library/react-native';
import { useDebounce } from './useDebounce';
import { useDebouncedValue } from './useDebouncedValue';
import { useLasting } from './useLasting';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a debounced handler stays the same between renders, until its dependencies change', async () => {
  const ran: string[] = [];
  const { result, rerender } = await renderHook(
    ({ name, dependency }: { name: string; dependency: number }) =>
      useDebounce(() => ran.push(name), [dependency]),
    { initialProps: { name: 'first', dependency: 1 } },
  );
  result.current();
  await rerender({ name: 'second', dependency: 1 });
  result.current();
  expect(ran).toEqual(['first']);
  await rerender({ name: 'third', dependency: 2 });
  result.current();
  expect(ran).toEqual(['first', 'third']);
});

test('a debounced value changes once its input has stayed the same', async () => {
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

test('a wait is long only after its time, each time anew', async () => {
  const { result, rerender } = await renderHook(
    ({ isWaiting }: { isWaiting: boolean }) => useLasting(isWaiting, 250),
    { initialProps: { isWaiting: true } },
  );
  expect(result.current).toBe(false);
  await act(async () => jest.advanceTimersByTime(250));
  expect(result.current).toBe(true);
  await rerender({ isWaiting: false });
  expect(result.current).toBe(false);
  await rerender({ isWaiting: true });
  expect(result.current).toBe(false);
});
