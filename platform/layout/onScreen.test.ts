import type { View } from 'react-native';
import { watchOnScreen } from './onScreen';

const screen = { height: 800, width: 400 };

test.each([
  ['half of it is', 100, 50, true],
  ['less than half of it is', 100, 49, false],
  ['it is higher than two screens, and fills half of one', 2400, 400, true],
  ['it has no size yet', 0, 0, true],
])('whether a view counts as visible when %s', (_when, height, visibleHeight, isVisible) => {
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
  const place = {
    boundingClientRect: { height, width: 400 },
    intersectionRect: { height: visibleHeight, width: 400 },
  };
  report([{ ...place, isIntersecting: true, rootBounds: screen }]);
  expect(onChange).toHaveBeenCalledWith(isVisible);
});
