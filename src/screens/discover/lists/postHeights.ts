import { Dimensions } from 'react-native';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';

/* Stores the last heights of posts, so that a feed doesn't shift while it renders. */

const isHeights = g.record(g.number());
const heights = new Map<string, number>();
let timer: ReturnType<typeof setTimeout> | undefined;

export async function loadHeights(): Promise<void> {
  const stored = parseJSON(await getStorageValue(AsyncStorageKeys.PostHeights), isHeights, {
    ignoreError: true,
  });
  for (const [id, height] of Object.entries(stored ?? {})) if (!heights.has(id)) heights.set(id, height);
}

/** The width is part of the key, since the height of a post depends on the width of the window. */
const toKey = (id: string) => `${Dimensions.get('window').width} ${id}`;

export const getHeight = (id: string): number | undefined => heights.get(toKey(id));

export function storeHeight(id: string, height: number): void {
  const key = toKey(id);
  const previous = heights.get(key);
  // The newest come last.
  heights.delete(key);
  heights.set(key, height);
  if (height === previous) return;
  clearTimeout(timer);
  timer = setTimeout(storeHeights, ONE_SECOND_IN_MS);
}

const storeHeights = () =>
  setStorageValue(AsyncStorageKeys.PostHeights, Object.fromEntries([...heights].slice(-MAX_HEIGHTS)));

/** Enough for the blocks of a story as well as for the posts of a feed. */
const MAX_HEIGHTS = 300;
