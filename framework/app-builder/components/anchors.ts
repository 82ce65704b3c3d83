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

/** The toolkit's types leave out the view that moves. */
type Scrolling = ScrollView & { getInnerViewRef(): View | null };
const isScrolling = (scroller?: ScrollView | null): scroller is Scrolling =>
  Boolean(scroller && 'getInnerViewRef' in scroller);

/** Scrolls to the page's view of a name, if that lies in something that scrolls. */
export function useScrollToAnchor(): (name: string) => void {
  const anchors = useContext(AnchorsContext);
  return (name) => {
    const { scroller, view } = anchors.get(name) ?? {};
    if (!isScrolling(scroller?.current)) return;
    const { current } = scroller;
    const content = current.getInnerViewRef();
    if (content) view?.measureLayout(content, (x, y) => current.scrollTo({ animated: true, x, y }));
  };
}
