import { createExternalState } from './createExternalState';

test('listeners are called once for each change, in order, and not when the value stays the same', () => {
  const [, { getState, setState, subscribe }] = createExternalState({ size: 1 });
  const calls: string[] = [];
  const first = () => calls.push('first');
  const unsubscribe = subscribe(first);
  subscribe(first);
  subscribe(() => calls.push('second'));

  setState(getState());
  expect(calls).toEqual([]);
  setState({ size: 1 });
  expect(calls).toEqual(['first', 'second']);
  unsubscribe();
  setState({ size: 2 });
  expect(calls).toEqual(['first', 'second', 'second']);
});
