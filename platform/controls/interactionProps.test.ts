import type { RefCallback } from 'react';
import { getInteractionProps } from './interactionProps';

class FakeElement extends EventTarget {}

test('a view reports each press once after a re-render, and none after it is unmounted', () => {
  Object.assign(globalThis, { HTMLElement: FakeElement });
  const onInteraction = jest.fn();
  const view = new FakeElement();
  // react-native-web calls a ref with the element, and with `null` at the end.
  const refs = [getInteractionProps(onInteraction), getInteractionProps(onInteraction)].map(
    ({ ref }) => ref as RefCallback<unknown>,
  );
  let counts: number[] = [];
  for (const ref of refs) {
    ref(view);
    view.dispatchEvent(new Event('click'));
    ref(null);
    counts = [...counts, onInteraction.mock.calls.length];
  }
  view.dispatchEvent(new Event('click'));
  expect([...counts, onInteraction.mock.calls.length]).toEqual([1, 2, 2]);
});
