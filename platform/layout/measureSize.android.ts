import type { View } from 'react-native';

/** Measures a view. When it is called in a layout effect, the response comes before the view is rendered. */
export const measureSize = (view: View, onSize: (width: number, height: number) => void): void =>
  view.measure((_x, _y, width, height) => onSize(width, height));
