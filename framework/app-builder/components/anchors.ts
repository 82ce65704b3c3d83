import { FeedListContext } from '@framework/engagement/containers/FeedContext';
import { isScrolling, jump } from '@framework/engagement/containers/jump';
import { createContext, type RefCallback, type RefObject, useCallback, useContext } from 'react';
import type { ScrollView, View } from 'react-native';

type Scroller = RefObject<ScrollView | null>;

/**
 * Links on a page can scroll to its named parts, the anchors. This context holds the outermost scroll view around a
 * part, which moves then.
 */
export const ScrollerContext = createContext<Scroller | undefined>(undefined);

/** The views that links on a page can scroll to, by name. Of two views with one name, the later counts. */
type Anchors = Map<string, { scroller?: Scroller; view: View }>;

/** Each page has anchors of its own, since the same page may be visible twice. */
export const AnchorsContext = createContext<Anchors>(new Map());

/** Registers a part's outer view as an anchor under its name, for as long as the part is rendered. */
export function useAnchorRef(name?: string): RefCallback<View> {
  const anchors = useContext(AnchorsContext);
  const scroller = useContext(ScrollerContext);
  // The callback stays the same, since React removes the view and adds it again for every new one.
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

const locate = (view: View, around: View) =>
  new Promise<{ x: number; y: number }>((resolve) => view.measureLayout(around, (x, y) => resolve({ x, y })));

const measureHeight = (view: View) =>
  new Promise<number>((resolve) => view.measure((_x, _y, _width, height) => resolve(height)));

/**
 * Scrolls the scroll view around an anchor to that anchor. Returns the view to which the feed has to scroll then: the
 * frame of the scroll view, or the anchor itself if the scroll view shows all of its content at once.
 */
async function scrollWithin(scroller: unknown, view: View): Promise<View> {
  if (!isScrolling(scroller)) return view;
  const content = scroller.getInnerViewRef();
  const frame = scroller.getNativeScrollRef();
  if (!content || !frame) return view;
  scroller.scrollTo({ animated: false, ...(await locate(view, content)) });
  return (await measureHeight(content)) > (await measureHeight(frame)) ? frame : view;
}

/** Scrolls to a named view of the page, and scrolls the feed or story around the page along with it. */
export function useScrollToAnchor(): (name: string) => void {
  const anchors = useContext(AnchorsContext);
  const feed = useContext(FeedListContext);
  return async (name) => {
    const { scroller, view } = anchors.get(name) ?? {};
    if (!view) return;
    const list = feed?.getNativeScrollRef?.();
    const content = isScrolling(list) && list.getInnerViewRef();
    await jump(view, async () => {
      const shown = await scrollWithin(scroller?.current, view);
      if (content) feed?.scrollToOffset({ animated: false, offset: (await locate(shown, content)).y });
    });
  };
}
