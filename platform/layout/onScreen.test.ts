import type { View } from 'react-native';
import { watchOnScreen } from './onScreen';

const screen = { height: 800, width: 400 };

test.each([
  ['a view is visible if half of it is in view', 100, 50, true],
  ['a view is invisible if less than half of it is in view', 100, 49, false],
  ['a tall view is visible if it fills half of the screen', 2400, 400, true],
  ['a view without a size is visible', 0, 0, true],
])('%s', (_name, height, visibleHeight, isVisible) => {
  let report = (_entries: unknown[]) => {};
  class HTMLElement {}
  class IntersectionObserver {
    constructor(callback: typeof report) {
      report = callback;
    }
    observe() {}
  }
  Object.assign(globalThis, { HTMLElement, IntersectionObserver });
  const onChange = jest.fn();
  watchOnScreen(new HTMLElement() as View, onChange);
  const entry = {
    boundingClientRect: { height, width: 400 },
    intersectionRect: { height: visibleHeight, width: 400 },
  };
  report([{ ...entry, isIntersecting: true, rootBounds: screen }]);
  expect(onChange).toHaveBeenCalledWith(isVisible);
});
