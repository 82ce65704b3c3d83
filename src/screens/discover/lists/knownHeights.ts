import { Dimensions } from 'react-native';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';

/** Keeps the heights that posts had when they were last on show, so that a feed does not jump while it is rendered. */

const isKept = g.record(g.number());
const heights = new Map<string, number>();
let timer: ReturnType<typeof setTimeout> | undefined;

export async function loadHeights(): Promise<void> {
  const kept = parseJSON(await getStorageValue(AsyncStorageKeys.PostHeights), isKept, { ignoreError: true });
  for (const [id, height] of Object.entries(kept ?? {})) if (!heights.has(id)) heights.set(id, height);
}

/** The width is part of the key, since a post has another height in a window of another width. */
const toKey = (id: string) => `${Dimensions.get('window').width} ${id}`;

export const getHeight = (id: string): number | undefined => heights.get(toKey(id));

export function noteHeight(id: string, height: number): void {
  const key = toKey(id);
  const known = heights.get(key);
  // The newest come last.
  heights.delete(key);
  heights.set(key, height);
  if (height === known) return;
  clearTimeout(timer);
  timer = setTimeout(keep, ONE_SECOND_IN_MS);
}

const keep = () =>
  setStorageValue(AsyncStorageKeys.PostHeights, Object.fromEntries([...heights].slice(-MOST)));

/** A story has as many blocks as a feed has posts. */
const MOST = 300;
