import { multiGet, multiSet } from '@platform/storage';
import { runExclusive } from './runExclusive';

/** What the device's shopper has searched for, newest first: one list, which every search field reads and writes. */

export const SEARCH_HISTORY_KEY = 'SEARCH_MODAL_HISTORY_KEY';
export const MOST_SEARCHES = 5;

type Save = (entries: readonly object[]) => Promise<void>;

const save: Save = (entries) => multiSet([[SEARCH_HISTORY_KEY, JSON.stringify(entries)]]);

function parseList(text: string): unknown[] | undefined {
  try {
    const value: unknown = JSON.parse(text);
    return Array.isArray(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** What is no list is replaced by an empty one. */
async function read(): Promise<unknown[]> {
  const [[, text] = []] = await multiGet([SEARCH_HISTORY_KEY]);
  const stored = parseList(text ?? '[]');
  if (!stored) await save([]);
  return stored ?? [];
}

/** One at a time: each task gets the list that the one before it has left, and may save another. */
export const withSearchHistory = <T>(task: (stored: unknown[], save: Save) => T | Promise<T>): Promise<T> =>
  runExclusive(SEARCH_HISTORY_KEY, async () => task(await read(), save));

/** An older search for the same goes, or else the oldest that is too many. */
export const addNewest = <E extends { title: string }>(entries: readonly E[], entry: E): E[] =>
  [entry, ...entries.filter(({ title }) => title !== entry.title)].slice(0, MOST_SEARCHES);
