import type { View } from 'react-native';

/** Measures a view. When called in a layout effect, `onSize` runs before the view is painted. */
export const measureSize = (view: View, onSize: (width: number, height: number) => void): void =>
  view.measure((_x, _y, width, height) => onSize(width, height));
