import { StatusBar, type View } from 'react-native';

/**
 * Returns a view's distance from the top of the screen with all its scroll containers at their top. Phones measure from
 * the status bar's lower edge.
 */
export function getUnscrolledTop(view: View): number {
  // Component tests have no layout, and get `NaN`.
  let top = view.getBoundingClientRect?.().top + (StatusBar.currentHeight ?? 0);
  for (let ancestor = view.parentElement; ancestor; ancestor = ancestor.parentElement)
    top += ancestor.scrollTop;
  return top;
}
