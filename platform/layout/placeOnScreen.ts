import type { Measurable, Place } from './placeOnScreen.types';

// The left edge of the app's column in a wide window. Component tests have no DOM.
const getLeft = () => (typeof document === 'undefined' ? 0 : document.body.getBoundingClientRect().left);

/** Reports a view's position on the screen. */
export const findPlaceOnScreen = (view: Measurable, onMeasure: (place: Place) => void): void =>
  view.measureInWindow((x, y, width, height) => onMeasure({ x: x - getLeft(), y, width, height }));
