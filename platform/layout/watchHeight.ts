import { flushSync } from 'react-dom';
import type { View } from 'react-native';
import { getElement } from './getElement';

/** Calls back when the content of a view has changed its height, before the change is drawn. */
export function watchHeight(view: View, onChange: () => void): () => void {
  const element = getElement(view);
  if (!element) return () => {};
  let height = element.offsetHeight;
  const observer = new MutationObserver(() => {
    if (element.offsetHeight === height) return;
    height = element.offsetHeight;
    flushSync(onChange);
  });
  observer.observe(element, { childList: true, subtree: true });
  return () => observer.disconnect();
}
