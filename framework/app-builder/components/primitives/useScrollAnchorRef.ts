import { type RefCallback, useCallback } from 'react';
import type { View } from 'react-native';
import { useAnchorRef } from '../anchors';

/** A scroll view or list to which links on a page can scroll. It hands out its own controls in place of its view. */
type Scrolling = { getNativeScrollRef(): unknown };

/** The host is a view like all others. Only the toolkit's types tell them apart. */
const isView = (host: unknown): host is View => Boolean(host);

/** Registers a part that scrolls as an anchor under its name, as `useAnchorRef` does with all other parts. */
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
