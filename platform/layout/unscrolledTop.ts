import type { View } from 'react-native';

/** How far a view lies below the top of the screen while nothing around it is scrolled. */
export function getUnscrolledTop(view: View): number | undefined {
  // Component tests have no layout.
  let top = view.getBoundingClientRect?.().top;
  for (let around = view.parentElement; around; around = around.parentElement) top += around.scrollTop;
  return top;
}
