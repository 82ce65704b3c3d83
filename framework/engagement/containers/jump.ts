import type { View } from 'react-native';

/** Methods of a scroll view that React Native's types omit: its content view, and the frame around it. */
type Scrolling = {
  getInnerViewRef(): View | null;
  getNativeScrollRef(): View | null;
  scrollTo(place: { animated: boolean; x: number; y: number }): void;
};

export const isScrolling = (scroller: unknown): scroller is Scrolling =>
  typeof scroller === 'object' && scroller !== null && 'getInnerViewRef' in scroller;

const whenRendered = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => resolve())));

const findTop = (view: View) =>
  new Promise<number>((resolve) => view.measure((_x, _y, _width, _height, _left, top) => resolve(top)));

/** Gives up after this many jumps, so that the shopper can scroll again. */
const MOST_JUMPS = 20;

/**
 * Jumps to a position, and repeats that until the given view has stopped moving. Rows that come into view may change
 * their height, which moves the target and would stop an animation halfway.
 */
export async function jump(view: View, go: () => unknown): Promise<void> {
  let last: number | undefined;
  for (let jumps = 0, rests = 0; jumps < MOST_JUMPS && rests < 2; jumps += 1) {
    await go();
    await whenRendered();
    const top = await findTop(view);
    rests = top === last ? rests + 1 : 0;
    last = top;
  }
}
