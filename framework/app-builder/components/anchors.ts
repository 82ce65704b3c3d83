import { FeedListContext } from '@framework/engagement/containers/FeedContext';
import { isScrollView, scrollUntilStable } from '@framework/engagement/containers/scrollUntilStable';
import { createContext, type RefCallback, type RefObject, useCallback, useContext } from 'react';
import type { ScrollView, View } from 'react-native';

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

const measurePosition = (view: View, ancestor: View) =>
  new Promise<{ x: number; y: number }>((resolve) =>
    view.measureLayout(ancestor, (x, y) => resolve({ x, y })),
  );

const measureHeight = (view: View) =>
  new Promise<number>((resolve) => view.measure((_x, _y, _width, height) => resolve(height)));

/**
 * Scrolls the surrounding scroll view to an anchor. Resolves to the view to which the feed must scroll: the scroll
 * view, or the anchor itself if the scroll view shows all of its content at once.
 */
async function scrollWithin(scroller: unknown, view: View): Promise<View> {
  if (!isScrollView(scroller)) return view;
  const content = scroller.getInnerViewRef();
  const frame = scroller.getNativeScrollRef();
  if (!content || !frame) return view;
  scroller.scrollTo({ animated: false, ...(await measurePosition(view, content)) });
  return (await measureHeight(content)) > (await measureHeight(frame)) ? frame : view;
}

/** Returns a function that scrolls the page, and the surrounding feed or story, to an anchor. */
export function useScrollToAnchor(): (name: string) => void {
  const anchors = useContext(AnchorsContext);
  const feed = useContext(FeedListContext);
  return async (name) => {
    const { scroller, view } = anchors.get(name) ?? {};
    if (!view) return;
    const list = feed?.getNativeScrollRef?.();
    const content = isScrollView(list) && list.getInnerViewRef();
    await scrollUntilStable(view, async () => {
      const target = await scrollWithin(scroller?.current, view);
      if (content)
        feed?.scrollToOffset({ animated: false, offset: (await measurePosition(target, content)).y });
    });
  };
}
