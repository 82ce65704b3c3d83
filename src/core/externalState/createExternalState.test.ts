import { createExternalState } from './createExternalState';

test('listeners are called once for each change, in order, and not when the value stays the same', () => {
  const [, { getState, setState, subscribe }] = createExternalState({ size: 1 });
  const heard: string[] = [];
  const first = () => heard.push('first');
  const stop = subscribe(first);
  subscribe(first);
  subscribe(() => heard.push('second'));

  setState(getState());
  expect(heard).toEqual([]);
  setState({ size: 1 });
  expect(heard).toEqual(['first', 'second']);
  stop();
  setState({ size: 2 });
  expect(heard).toEqual(['first', 'second', 'second']);
});

test('a value follows its store after the first change', () => {
  let notify = () => {};
  const state = { tab: 'shop' };
  const store = {
    getState: () => state,
    subscribe: (listener: () => void) => {
      notify = listener;
    },
  };
  const [, { getState }] = createExternalState('none', store, ({ tab }) => tab);
  expect(getState()).toBe('none');
  notify();
  expect(getState()).toBe('shop');
});
