import type { RefCallback } from 'react';
import { usedWithin } from './usedWithin';

class Part extends EventTarget {}

test('a view that is drawn anew, or gone, reports each press once, or none', () => {
  Object.assign(globalThis, { HTMLElement: Part });
  const tell = jest.fn();
  const view = new Part();
  // The toolkit's views hand a ref nothing but the element, and `null` at the end.
  const refs = [usedWithin(tell), usedWithin(tell)].map(({ ref }) => ref as RefCallback<unknown>);
  let counts: number[] = [];
  for (const ref of refs) {
    ref(view);
    view.dispatchEvent(new Event('click'));
    ref(null);
    counts = [...counts, tell.mock.calls.length];
  }
  view.dispatchEvent(new Event('click'));
  expect([...counts, tell.mock.calls.length]).toEqual([1, 2, 2]);
});
