import type { View } from 'react-native';

/**
 * Methods of a scroll view that the toolkit's types leave out: its content, and the frame in which the content moves.
 */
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

/** A place that still moves after so many jumps is left alone, so that the shopper can scroll on. */
const MOST_JUMPS = 20;

/**
 * Jumps to a place, and does so again until the given view has come to rest. What comes into view there may change its
 * height, and so move the place; an animation would end on its way then.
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
