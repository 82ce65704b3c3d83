import { renderHook } from '@testing-library/react-native';
import { useDebounce } from './useDebounce';

test('a throttled handler is stable between renders, until its dependencies change', async () => {
  const calls: string[] = [];
  const { result, rerender } = await renderHook(
    ({ name, dependency }: { name: string; dependency: number }) =>
      useDebounce(() => calls.push(name), [dependency]),
    { initialProps: { name: 'first', dependency: 1 } },
  );
  result.current();
  await rerender({ name: 'second', dependency: 1 });
  result.current();
  expect(calls).toEqual(['first']);
  await rerender({ name: 'third', dependency: 2 });
  result.current();
  expect(calls).toEqual(['first', 'third']);
});
