import type { View } from 'react-native';
import { getElement } from './getElement';

/**
 * The visible fractions at which the browser reports. A view may be too tall for half of it to ever fit on the screen.
 */
const STEPS = Array.from({ length: 11 }, (_, step) => step / 20);

const getArea = ({ height, width }: DOMRectReadOnly): number => height * width;

/** A view without a size counts as visible, since the browser does not report when it grows. */
function isSeen(entry: IntersectionObserverEntry): boolean {
  const { boundingClientRect, intersectionRect, isIntersecting, rootBounds } = entry;
  const whole = getArea(boundingClientRect);
  const needed = Math.min(whole, rootBounds ? getArea(rootBounds) : whole) / 2;
  return isIntersecting && getArea(intersectionRect) >= needed;
}

/**
 * Reports whether a view is visible, at first and after each change: at least half of it, or so much that it fills half
 * of the screen.
 */
export function watchOnScreen(view: View, onChange: (isOnScreen: boolean) => void): () => void {
  const element = getElement(view);
  if (!element) {
    // Component tests have no DOM: whatever they render counts as visible.
    onChange(true);
    return () => {};
  }
  const observer = new IntersectionObserver(
    (entries) => {
      const last = entries.at(-1);
      if (last) onChange(isSeen(last));
    },
    { threshold: STEPS },
  );
  observer.observe(element);
  return () => observer.disconnect();
}
