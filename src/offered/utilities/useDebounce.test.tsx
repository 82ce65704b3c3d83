import { renderHook } from '@testing-library/react-native';
import { useDebounce } from './useDebounce';

test('a debounced handler is stable between renders, until its dependencies change', async () => {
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
