import { render, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Posts } from '../render/Posts';
import { FeedContext } from './FeedContext';
import type { Scrollable } from './useScrollToTop';

type Props = { listRef: (list: Scrollable) => void; list: Scrollable };

function Feed({ listRef, list }: Props) {
  useEffect(() => listRef(list), [listRef, list]);
  return null;
}

test('a feed scrolls to its top, even if rows change their height on the way', async () => {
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
  const createUi = (scrollToTop: number) => (
    <FeedContext
      value={{ renderFeed: ({ flatListRef }) => <Feed listRef={flatListRef} list={list} />, scrollToTop }}
    >
      <Posts content={{}} />
    </FeedContext>
  );
  const { rerender } = await render(createUi(0));
  await rerender(createUi(1));
  await waitFor(() => expect([offset, moves.length]).toEqual([0, 0]));
});
