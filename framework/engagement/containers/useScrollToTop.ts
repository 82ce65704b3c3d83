import {
  type RefCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
} from 'react';
import { FeedContext } from './FeedContext';

export type Scrollable = {
  scrollToOffset: (place: { offset: number; animated?: boolean }) => void;
  getNativeScrollRef?: () => unknown;
};

/**
 * Scrolls a feed's list to its top whenever the screen raises `scrollToTop`. Returns the list, and the `ref` for it.
 */
export function useScrollToTop(): [list: Scrollable | null, keep: RefCallback<Scrollable>] {
  const { feedsRef, scrollToTop = 0 } = useContext(FeedContext);
  const [list, setList] = useState<Scrollable | null>(null);
  useImperativeHandle<Scrollable | null, Scrollable | null>(feedsRef, () => list, [list]);
  const scroll = useEffectEvent(() => list?.scrollToOffset({ animated: true, offset: 0 }));
  useEffect(() => {
    if (scrollToTop > 0) scroll();
  }, [scrollToTop]);
  return [list, setList];
}
