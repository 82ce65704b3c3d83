import { useLayoutEffect, useRef } from 'react';
import { deliverDrafts } from '../forms/inputs/useDraft';

/** Lets a press act on the texts that the page's fields show, even on those typed a moment ago. */
export function usePress(act: () => void): () => void {
  const latest = useRef(act);
  useLayoutEffect(() => {
    latest.current = act;
  });
  return () => {
    // The pressed part may read the form, and is given the new texts only after this press.
    if (deliverDrafts()) setTimeout(() => latest.current());
    else act();
  };
}
