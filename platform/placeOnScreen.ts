import type { Measurable, Place } from './placeOnScreen.types';

/** Tells where a view is drawn. */
export const findPlaceOnScreen = (view: Measurable, tell: (place: Place) => void): void =>
  view.measureInWindow((x, y, width, height) => tell({ x, y, width, height }));
