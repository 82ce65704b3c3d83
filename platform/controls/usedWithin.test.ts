import type { RefCallback } from 'react';
import { usedWithin } from './usedWithin';

class Part extends EventTarget {}

test('a view that is rendered again reports each press once, and an unmounted one none', () => {
  Object.assign(globalThis, { HTMLElement: Part });
  const onUse = jest.fn();
  const view = new Part();
  // react-native-web calls a ref with the element, and with `null` at the end.
  const refs = [usedWithin(onUse), usedWithin(onUse)].map(({ ref }) => ref as RefCallback<unknown>);
  let counts: number[] = [];
  for (const ref of refs) {
    ref(view);
    view.dispatchEvent(new Event('click'));
    ref(null);
    counts = [...counts, onUse.mock.calls.length];
  }
  view.dispatchEvent(new Event('click'));
  expect([...counts, onUse.mock.calls.length]).toEqual([1, 2, 2]);
});
