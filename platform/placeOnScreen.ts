import type { Measurable, Place } from './placeOnScreen.types';

// In a wide window the app stands in the middle. Tests of plain logic have no page.
const getLeft = () => (typeof document === 'undefined' ? 0 : document.body.getBoundingClientRect().left);

/** Tells where a view is drawn. */
export const findPlaceOnScreen = (view: Measurable, tell: (place: Place) => void): void =>
  view.measureInWindow((x, y, width, height) => tell({ x: x - getLeft(), y, width, height }));
