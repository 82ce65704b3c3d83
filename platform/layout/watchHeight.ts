import { flushSync } from 'react-dom';
import type { View } from 'react-native';
import { getElement } from './getElement';

/** Calls back when the content of a view has changed its height, before the change is drawn. */
export function watchHeight(view: View, tell: () => void): () => void {
  const element = getElement(view);
  if (!element) return () => {};
  let height = element.offsetHeight;
  const observer = new MutationObserver(() => {
    if (element.offsetHeight === height) return;
    height = element.offsetHeight;
    flushSync(tell);
  });
  observer.observe(element, { childList: true, subtree: true });
  return () => observer.disconnect();
}
