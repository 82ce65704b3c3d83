import type { View } from 'react-native';
import type { PictureSize } from './cachedImage.types';

/** The reach of the window: two of its heights above and below it, and one of its widths at either side. */
const REACH = '200% 100%';

/** Calls back once, with the size of the view, as soon as the view is nearly visible. */
export function whenNearScreen(view: View, tell: (size: PictureSize) => void): () => void {
  const element: unknown = view;
  // Component tests have no page, and so no sizes.
  if (typeof HTMLElement === 'undefined' || !(element instanceof HTMLElement)) {
    tell({ height: 0, width: 0 });
    return () => {};
  }
  const observer = new IntersectionObserver(
    (entries) => {
      if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
      observer.disconnect();
      tell({ height: element.offsetHeight, width: element.offsetWidth });
    },
    // The second margin is that of the lists and rows between the view and the window.
    { rootMargin: REACH, scrollMargin: REACH },
  );
  observer.observe(element);
  return () => observer.disconnect();
}
