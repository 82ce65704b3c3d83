import type { View } from 'react-native';

/** Tells how wide a view is. Asked for in a layout effect, it is told before the view is to be seen. */
export const measureWidth = (view: View, tell: (width: number) => void): void =>
  view.measure((_x, _y, width) => tell(width));
