import type { Measurable, ScreenRect } from './measureOnScreen.types';

// The left edge of the app's column in a wide window. Component tests have no DOM.
const getLeft = () => (typeof document === 'undefined' ? 0 : document.body.getBoundingClientRect().left);

/** Reports a view's position on the screen. */
export const measureOnScreen = (view: Measurable, onMeasure: (rect: ScreenRect) => void): void =>
  view.measureInWindow((x, y, width, height) => onMeasure({ x: x - getLeft(), y, width, height }));
