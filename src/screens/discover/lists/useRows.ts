import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useRef, useState } from 'react';
import { createRows } from './rows';
import { MAX_DRAW_DISTANCE } from './useDrawDistance';

type Posts<T> = Pick<RenderFeedArgs<T>, 'data' | 'flatListRef' | 'keyExtractor'>;

/** Connects the rows of a feed with its list. `listProps` keep track of the posts near the screen. */
export function useRows<T extends FeedItem>({ data, flatListRef, keyExtractor }: Posts<T>) {
  const [rows] = useState(createRows);
  const list = useRef<FlashListRef<T>>(null);
  const settleTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A used post gets its own item type, but the list updates the types only when `data` is a new array.
  const [copy, setCopy] = useState({ data, posts: data });
  const posts = copy.data === data ? copy.posts : data;
  const markUsed = (id: string) => {
    if (!rows.isUsed(id)) setCopy({ data, posts: [...data] });
    rows.markUsed(id);
  };
  const updateNearby = () => {
    if (list.current) rows.setNearby(findNearby(list.current, data).map(keyExtractor));
  };
  const ref = useCallback(
    (instance: FlashListRef<T> | null) => {
      list.current = instance;
      flatListRef(instance);
    },
    [flatListRef],
  );
  const onCommitLayoutEffect = () => {
    updateNearby();
    // The list may scroll on after the last change of its rows.
    clearTimeout(settleTimer.current);
    settleTimer.current = setTimeout(updateNearby, SETTLE_MS);
  };
  return { list, markUsed, rows, listProps: { data: posts, onCommitLayoutEffect, ref } };
}

/** At either end of its data, the list renders twice as far ahead as elsewhere. */
const MAX_RENDERED_DISTANCE = 2 * MAX_DRAW_DISTANCE;

/** Returns all posts that the list renders by itself, and those without a layout yet. */
function findNearby<T>(list: FlashListRef<T>, posts: readonly T[]): T[] {
  const offset = list.getAbsoluteLastScrollOffset();
  const top = offset - MAX_RENDERED_DISTANCE;
  const bottom = offset + list.getWindowSize().height + MAX_RENDERED_DISTANCE;
  return posts.filter((_, index) => {
    const layout = list.getLayout(index);
    return !layout || (layout.y <= bottom && layout.y + layout.height >= top);
  });
}

const SETTLE_MS = 500;
