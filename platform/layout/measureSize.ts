import type { View } from 'react-native';
import { getElement } from './getElement';

/** Measures a view. When called in a layout effect, `onSize` runs before the view is painted. */
export function measureSize(view: View, onSize: (width: number, height: number) => void): void {
  const element = getElement(view);
  if (element) onSize(element.offsetWidth, element.offsetHeight);
}
