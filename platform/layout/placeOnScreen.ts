import type { Measurable, Place } from './placeOnScreen.types';

// The left edge of the app's column in a wide window. Tests without a DOM have none.
const getLeft = () => (typeof document === 'undefined' ? 0 : document.body.getBoundingClientRect().left);

/** Reports a view's position on the screen. */
export const findPlaceOnScreen = (view: Measurable, onPlace: (place: Place) => void): void =>
  view.measureInWindow((x, y, width, height) => onPlace({ x: x - getLeft(), y, width, height }));
