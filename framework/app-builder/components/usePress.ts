import { useLayoutEffect, useRef } from 'react';
import { deliverDrafts } from '../forms/inputs/useDraft';

/** Makes a press act on what the page's fields show by then, also if the shopper has only just typed it. */
export function usePress(act: () => void): () => void {
  const latest = useRef(act);
  useLayoutEffect(() => {
    latest.current = act;
  });
  return () => {
    // The part may act on something from the form, and gets that only after this press.
    if (deliverDrafts()) setTimeout(() => latest.current());
    else act();
  };
}
