import { act, renderHook } from '@testing-library/react-native';
import { useRefetchOnResume } from './useRefetchOnResume';

test('after a success, the next failure is retried as soon as the first one', async () => {
  jest.useFakeTimers();
  const refetch = jest.fn();
  const { rerender } = await renderHook((failure?: Error) => useRefetchOnResume(true, refetch, failure), {});
  for (const failure of [new Error('1'), new Error('2'), undefined, new Error('3')]) await rerender(failure);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  jest.useRealTimers();
  expect(refetch).toHaveBeenCalledTimes(1);
});
