import type { View } from 'react-native';

/** Measures a view. When it is called in a layout effect, the answer comes before the view is drawn. */
export function measureSize(view: View, tell: (width: number, height: number) => void): void {
  const element: unknown = view;
  // Component tests have no page to measure.
  if (typeof HTMLElement !== 'undefined' && element instanceof HTMLElement) {
    tell(element.offsetWidth, element.offsetHeight);
  }
}
