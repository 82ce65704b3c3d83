import {
  type RefCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
} from 'react';
import { FeedContext } from './FeedContext';
import { isScrollView, scrollUntilStable } from './scrollUntilStable';

export type Scrollable = {
  scrollToOffset: (position: { offset: number; animated?: boolean }) => void;
  getNativeScrollRef?: () => unknown;
};

function goToTop(list: Scrollable, hasPages: boolean): void {
  const scroller = list.getNativeScrollRef?.();
  const content = isScrollView(scroller) && scroller.getInnerViewRef();
  const scroll = (animated: boolean) => list.scrollToOffset({ animated, offset: 0 });
  if (content && !hasPages) void scrollUntilStable(content, () => scroll(false));
  else scroll(true);
}

/**
 * Scrolls a feed's list to its top whenever the screen increments `scrollToTop`. Pages have a fixed height, and can be
 * scrolled with an animation. Returns the list and its `ref`.
 */
export function useScrollToTop({
  hasPages = true,
} = {}): [list: Scrollable | null, ref: RefCallback<Scrollable>] {
  const { feedsRef, scrollToTop = 0 } = useContext(FeedContext);
  const [list, setList] = useState<Scrollable | null>(null);
  useImperativeHandle<Scrollable | null, Scrollable | null>(feedsRef, () => list, [list]);
  const scroll = useEffectEvent(() => list && goToTop(list, hasPages));
  useEffect(() => {
    if (scrollToTop > 0) scroll();
  }, [scrollToTop]);
  return [list, setList];
}
