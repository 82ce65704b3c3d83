import { StatusBar, type View } from 'react-native';

/**
 * Returns a view's distance from the top of the screen while nothing around it is scrolled. Phones measure from below
 * the status bar, which browsers don't have.
 */
export function getUnscrolledTop(view: View): number {
  // Component tests have no layout, and get `NaN`.
  let top = view.getBoundingClientRect?.().top + (StatusBar.currentHeight ?? 0);
  for (let around = view.parentElement; around; around = around.parentElement) top += around.scrollTop;
  return top;
}
