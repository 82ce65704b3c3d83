import type { View } from 'react-native';

/** Measures the width of a view. When it is called in a layout effect, the answer comes before the view is drawn. */
export const measureWidth = (view: View, tell: (width: number) => void): void =>
  view.measure((_x, _y, width) => tell(width));
