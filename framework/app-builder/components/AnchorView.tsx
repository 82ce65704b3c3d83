import { createContext, type RefCallback, type RefObject, useCallback, useContext } from 'react';
import { type ScrollView, View, type ViewProps } from 'react-native';

type Scroller = RefObject<ScrollView | null>;

/**
 * The outermost scroll view around a component. Links on the page scroll it to anchors: components with a `nativeID`.
 */
export const ScrollerContext = createContext<Scroller | undefined>(undefined);

/** The page's anchors by name. Of two views with the same name, the later one is used. */
type Anchors = Map<string, { scroller?: Scroller; view: View }>;

/** Each page has its own anchors, because the same page may be visible twice. */
export const AnchorsContext = createContext<Anchors>(new Map());

/** Registers a component's outer view as an anchor while it is mounted. */
export function useAnchorRef(name?: string): RefCallback<View> {
  const anchors = useContext(AnchorsContext);
  const scroller = useContext(ScrollerContext);
  // The callback must be stable: React detaches and reattaches the ref whenever it changes.
  return useCallback(
    (view) => {
      if (!name || !view) return;
      anchors.set(name, { scroller, view });
      return () => {
        if (anchors.get(name)?.view === view) anchors.delete(name);
      };
    },
    [anchors, name, scroller],
  );
}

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

type Props = ViewProps & {
  /** React Native's `collapsable`, as published pages spell it. */
  collapsible?: boolean;
};

/** The outer view of a component. Links on the page can scroll to it by its `nativeID`. */
export const AnchorView = ({ collapsible, ...view }: Props) => (
  <View {...view} collapsable={collapsible} ref={useAnchorRef(view.nativeID)} />
);
