import type { Measurable, Place } from './placeOnScreen.types';

// The left edge of the app's column in a wide window. Tests without a page have none.
const getLeft = () => (typeof document === 'undefined' ? 0 : document.body.getBoundingClientRect().left);

/** Gives a view's position on the screen. */
export const findPlaceOnScreen = (view: Measurable, tell: (place: Place) => void): void =>
  view.measureInWindow((x, y, width, height) => tell({ x: x - getLeft(), y, width, height }));
