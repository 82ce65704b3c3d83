import type { View } from 'react-native';
import { watchOnScreen } from './onScreen';

const screen = { height: 800, width: 400 };

test.each([
  ['half of it in view', 100, 50, true],
  ['less than half of it in view', 100, 49, false],
  ['half of the screen filled, but most of it out of view', 2400, 400, true],
  ['no size yet', 0, 0, true],
])('visibility of a view with %s', (_name, height, visibleHeight, isVisible) => {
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
