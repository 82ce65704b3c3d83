import type { View } from 'react-native';
import { getElement } from './getElement';

/** Measures a view. When it is called in a layout effect, the response comes before the view is rendered. */
export function measureSize(view: View, onSize: (width: number, height: number) => void): void {
  const element = getElement(view);
  if (element) onSize(element.offsetWidth, element.offsetHeight);
}
