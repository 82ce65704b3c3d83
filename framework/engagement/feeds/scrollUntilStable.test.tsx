import type { Scrollable } from './FeedContext';
import { scrollListToTop } from './scrollUntilStable';

test('a list scrolls to its top, even if rows change their height on the way', async () => {
  let offset = 9000;
  /** The distances by which rows move the list, one after each jump. */
  const moves = [1100, 0, 300];
  const content = {
    measure: (callback: (...position: number[]) => void) => callback(0, 0, 390, 9800, 0, -offset),
  };
  const list: Scrollable = {
    getNativeScrollRef: () => ({ getInnerViewRef: () => content }),
    scrollToOffset: (position) => {
      offset = position.offset + (moves.shift() ?? 0);
    },
  };
  await scrollListToTop(list);
  expect([offset, moves.length]).toEqual([0, 0]);
});
