import { type RefCallback, useCallback } from 'react';
import type { View } from 'react-native';
import { useAnchorRef } from '../anchors';

/** A scroll view or list to which links on a page can scroll. Its ref is an imperative handle, not its view. */
type Scrolling = { getNativeScrollRef(): unknown };

/** The host is an ordinary view. Only React Native's types differ. */
const isView = (host: unknown): host is View => Boolean(host);

/** Registers a scroll view or list as an anchor, as `useAnchorRef` does for all other components. */
export function useScrollAnchorRef(name?: string): RefCallback<Scrolling> {
  const anchorRef = useAnchorRef(name);
  return useCallback(
    (scrolling) => {
      const host = scrolling?.getNativeScrollRef();
      return anchorRef(isView(host) ? host : null);
    },
    [anchorRef],
  );
}
