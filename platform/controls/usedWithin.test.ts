import type { RefCallback } from 'react';
import { usedWithin } from './usedWithin';

class Part extends EventTarget {}

test('a view that is rendered again, or gone, reports each press once, or none', () => {
  Object.assign(globalThis, { HTMLElement: Part });
  const onUse = jest.fn();
  const view = new Part();
  // The toolkit's views hand a ref nothing but the element, and `null` at the end.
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
