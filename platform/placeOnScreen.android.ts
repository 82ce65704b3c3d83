import { StatusBar } from 'react-native';
import type { Measurable, Place } from './placeOnScreen.types';

/** Tells where a view is drawn. The toolkit measures from below the status bar. */
export const findPlaceOnScreen = (view: Measurable, tell: (place: Place) => void): void =>
  view.measureInWindow((x, y, width, height) =>
    tell({ x, y: y + (StatusBar.currentHeight ?? 0), width, height }),
  );
