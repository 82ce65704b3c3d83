import type { View } from 'react-native';

/** Tells how wide a view is. Asked for in a layout effect, it is told before the view is to be seen. */
export function measureWidth(view: View, tell: (width: number) => void): void {
  const element: unknown = view;
  // Tests of components have no page.
  if (typeof HTMLElement !== 'undefined' && element instanceof HTMLElement) tell(element.offsetWidth);
}
