import { FeedListContext } from '@framework/engagement/containers/FeedContext';
import { createContext, type RefCallback, type RefObject, useCallback, useContext } from 'react';
import type { ScrollView, View } from 'react-native';

type Scroller = RefObject<ScrollView | null>;

/** What scrolls the parts of a page: the outermost scroll view around them. */
export const ScrollerContext = createContext<Scroller | undefined>(undefined);

/** The views of a page that links can scroll to, by their names; of two with one name, the later. */
type Anchors = Map<string, { scroller?: Scroller; view: View }>;

/** Each page has its own: the same page may be on show twice. */
export const AnchorsContext = createContext<Anchors>(new Map());

/** Keeps a part's outer view under its name for as long as it is drawn. */
export function useAnchorRef(name?: string): RefCallback<View> {
  const anchors = useContext(AnchorsContext);
  const scroller = useContext(ScrollerContext);
  // React takes a view away and back whenever its reference is another one.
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

/** The toolkit's types leave out the view that moves, and the one that it moves in. */
type Scrolling = {
  getInnerViewRef(): View | null;
  getNativeScrollRef(): View | null;
  scrollTo(place: { animated: boolean; x: number; y: number }): void;
};
const isScrolling = (scroller: unknown): scroller is Scrolling =>
  typeof scroller === 'object' && scroller !== null && 'getInnerViewRef' in scroller;

const locate = (view: View, around: View) =>
  new Promise<{ x: number; y: number }>((tell) => view.measureLayout(around, (x, y) => tell({ x, y })));

const measureHeight = (view: View) =>
  new Promise<number>((tell) => view.measure((_x, _y, _width, height) => tell(height)));

/**
 * Scrolls a part of the page to a view, and gives where the feed is to scroll then: to that part, or to the view itself where
 * the part is as high as all that lies in it.
 */
async function scrollWithin(scroller: unknown, view: View): Promise<View> {
  if (!isScrolling(scroller)) return view;
  const content = scroller.getInnerViewRef();
  const frame = scroller.getNativeScrollRef();
  if (!content || !frame) return view;
  scroller.scrollTo({ animated: true, ...(await locate(view, content)) });
  return (await measureHeight(content)) > (await measureHeight(frame)) ? frame : view;
}

/** Scrolls to the page's view of a name, and the feed or story that the page lies in along with it. */
export function useScrollToAnchor(): (name: string) => void {
  const anchors = useContext(AnchorsContext);
  const feed = useContext(FeedListContext);
  return async (name) => {
    const { scroller, view } = anchors.get(name) ?? {};
    if (!view) return;
    const shown = await scrollWithin(scroller?.current, view);
    const list = feed?.getNativeScrollRef?.();
    const content = isScrolling(list) && list.getInnerViewRef();
    if (content) feed?.scrollToOffset({ animated: true, offset: (await locate(shown, content)).y });
  };
}
