import { flushSync } from 'react-dom';
import type { View } from 'react-native';

/** Calls when what a view holds has made it higher or lower, before that is painted. */
export function watchHeight(view: View, tell: () => void): () => void {
  const element: unknown = view;
  // Tests of components have no page.
  if (typeof HTMLElement === 'undefined' || !(element instanceof HTMLElement)) return () => {};
  let height = element.offsetHeight;
  const observer = new MutationObserver(() => {
    if (element.offsetHeight === height) return;
    height = element.offsetHeight;
    flushSync(tell);
  });
  observer.observe(element, { childList: true, subtree: true });
  return () => observer.disconnect();
}
