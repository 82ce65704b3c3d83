import { StatusBar, type View } from 'react-native';

/**
 * How far a view lies below the top of the screen while nothing around it is scrolled. A phone measures from below its
 * status bar, which browsers don't have.
 */
export function getUnscrolledTop(view: View): number {
  // Component tests have no layout, and get no number.
  let top = view.getBoundingClientRect?.().top + (StatusBar.currentHeight ?? 0);
  for (let around = view.parentElement; around; around = around.parentElement) top += around.scrollTop;
  return top;
}
