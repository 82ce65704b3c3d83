import type { View } from 'react-native';

const HALF = 0.5;

/** Tells whether at least half of a view is visible, at first and after each change. */
export function watchOnScreen(view: View, tell: (isOnScreen: boolean) => void): () => void {
  const element: unknown = view;
  // Component tests have no page.
  if (typeof Element === 'undefined' || !(element instanceof Element)) return () => {};
  const observer = new IntersectionObserver(
    (entries) => tell((entries.at(-1)?.intersectionRatio ?? 0) >= HALF),
    { threshold: HALF },
  );
  observer.observe(element);
  return () => observer.disconnect();
}
