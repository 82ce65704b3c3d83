import { type RefCallback, useCallback } from 'react';
import type { View } from 'react-native';
import { useAnchorRef } from '../anchors';

/** What scrolls hands out its own controls in place of its view. */
type Scrolling = { getNativeScrollRef(): unknown };

/** It is one like all others; only the toolkit's types tell them apart. */
const isView = (host: unknown): host is View => Boolean(host);

/** Keeps the view of a part that scrolls under the part's name, as `useAnchorRef` does with all others. */
export function useScrollAnchorRef(name?: string): RefCallback<Scrolling> {
  const keep = useAnchorRef(name);
  return useCallback(
    (scrolling) => {
      const host = scrolling?.getNativeScrollRef();
      return keep(isView(host) ? host : null);
    },
    [keep],
  );
}
