import type { View } from 'react-native';
import { getElement } from './getElement';

/** The visible fractions that trigger the observer. Half of a tall view may never fit on the screen. */
const THRESHOLDS = Array.from({ length: 11 }, (_, step) => step / 20);

const getArea = ({ height, width }: DOMRectReadOnly): number => height * width;

/** A view without a size counts as visible, since the browser does not report when it grows. */
function isVisible(entry: IntersectionObserverEntry): boolean {
  const { boundingClientRect, intersectionRect, isIntersecting, rootBounds } = entry;
  const area = getArea(boundingClientRect);
  const neededArea = Math.min(area, rootBounds ? getArea(rootBounds) : area) / 2;
  return isIntersecting && getArea(intersectionRect) >= neededArea;
}

/**
 * Reports whether a view is visible, initially and after each change. It counts as visible if at least half of it is on
 * the screen, or if it fills half of the screen.
 */
export function watchOnScreen(view: View, onChange: (isOnScreen: boolean) => void): () => void {
  const element = getElement(view);
  if (!element) {
    // Component tests have no DOM, so everything counts as visible.
    onChange(true);
    return () => {};
  }
  const observer = new IntersectionObserver(
    (entries) => {
      const last = entries.at(-1);
      if (last) onChange(isVisible(last));
    },
    { threshold: THRESHOLDS },
  );
  observer.observe(element);
  return () => observer.disconnect();
}
