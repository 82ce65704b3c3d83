import type { View } from 'react-native';
import type { Scrollable } from './FeedContext';

/** Methods of a scroll view that React Native's types omit: its content view, and the scroll view itself. */
type ScrollViewMethods = {
  getInnerViewRef(): View | null;
  getNativeScrollRef(): View | null;
  scrollTo(position: { animated: boolean; x: number; y: number }): void;
};

export const isScrollView = (scroller: unknown): scroller is ScrollViewMethods =>
  typeof scroller === 'object' && scroller !== null && 'getInnerViewRef' in scroller;

const waitForRender = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => resolve())));

const measureTop = (view: View) =>
  new Promise<number>((resolve) => view.measure((_x, _y, _width, _height, _left, top) => resolve(top)));

/** Gives up after this many jumps, so that the shopper can scroll again. */
const MAX_JUMPS = 20;

/**
 * Jumps to a position, and repeats that until the given view has stopped moving. Rows that come into view may change
 * their height, which moves the target and would stop an animation halfway.
 */
export async function scrollUntilStable(view: View, scroll: () => unknown): Promise<void> {
  let previousTop: number | undefined;
  for (let jumps = 0, stableFrames = 0; jumps < MAX_JUMPS && stableFrames < 2; jumps += 1) {
    await scroll();
    await waitForRender();
    const top = await measureTop(view);
    stableFrames = top === previousTop ? stableFrames + 1 : 0;
    previousTop = top;
  }
}

/** Scrolls a list of posts to its top. Without an animation, which rows that change their height would stop. */
export async function scrollListToTop(list: Scrollable | null): Promise<void> {
  const scroller = list?.getNativeScrollRef?.();
  const content = isScrollView(scroller) && scroller.getInnerViewRef();
  if (content) await scrollUntilStable(content, () => list?.scrollToOffset({ animated: false, offset: 0 }));
}
