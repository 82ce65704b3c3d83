import type { View } from 'react-native';
import { getElement } from './getElement';

/** The parts of a view at which the browser reports: it may be so high that half of it never fits on the screen. */
const STEPS = Array.from({ length: 11 }, (_, step) => step / 20);

const getArea = ({ height, width }: DOMRectReadOnly): number => height * width;

/** A view without a size counts as well, since the browser does not report when it grows. */
function isSeen(entry: IntersectionObserverEntry): boolean {
  const { boundingClientRect, intersectionRect, isIntersecting, rootBounds } = entry;
  const whole = getArea(boundingClientRect);
  const needed = Math.min(whole, rootBounds ? getArea(rootBounds) : whole) / 2;
  return isIntersecting && getArea(intersectionRect) >= needed;
}

/**
 * Tells whether a view is visible, at first and after each change: at least half of it, or so much that it fills half of
 * the screen.
 */
export function watchOnScreen(view: View, onChange: (isOnScreen: boolean) => void): () => void {
  const element = getElement(view);
  if (!element) {
    // Tests of components have no page: whatever they render counts as seen.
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
