import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { FlashListRef } from '@shopify/flash-list';
import { useCallback, useRef, useState } from 'react';
import { createRows } from './rows';
import { AHEAD } from './useDrawDistance';

type Posts<T> = Pick<RenderFeedArgs<T>, 'data' | 'flatListRef' | 'keyExtractor'>;

/** Connects the rows of a feed with its list, whose props in `watched` keep track of the posts near the screen. */
export function useRows<T extends FeedItem>({ data, flatListRef, keyExtractor }: Posts<T>) {
  const [rows] = useState(createRows);
  const list = useRef<FlashListRef<T>>(null);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A used post gets its own item type, but the list updates the types only when `data` is a new array.
  const [copy, setCopy] = useState({ data, posts: data });
  const posts = copy.data === data ? copy.posts : data;
  const noteUse = (id: string) => {
    if (!rows.isUsed(id)) setCopy({ data, posts: [...data] });
    rows.use(id);
  };
  const updateNear = () => {
    if (list.current) rows.setNear(findNear(list.current, data).map(keyExtractor));
  };
  const ref = useCallback(
    (shown: FlashListRef<T> | null) => {
      list.current = shown;
      flatListRef(shown);
    },
    [flatListRef],
  );
  const onCommitLayoutEffect = () => {
    updateNear();
    // The list may scroll on after the last change of its rows.
    clearTimeout(resting.current);
    resting.current = setTimeout(updateNear, REST_MS);
  };
  return { list, noteUse, rows, watched: { data: posts, onCommitLayoutEffect, ref } };
}

/** At either end of its data, the list renders twice as far ahead as elsewhere. */
const FAR = 2 * AHEAD;

/** Returns all posts that the list renders by itself, and those without a layout yet. */
function findNear<T>(list: FlashListRef<T>, posts: readonly T[]): T[] {
  const offset = list.getAbsoluteLastScrollOffset();
  const top = offset - FAR;
  const bottom = offset + list.getWindowSize().height + FAR;
  return posts.filter((_, index) => {
    const place = list.getLayout(index);
    return !place || (place.y <= bottom && place.y + place.height >= top);
  });
}

const REST_MS = 500;
