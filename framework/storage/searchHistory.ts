import { multiGet, multiSet } from '@platform/storage/storage';
import { runExclusive } from './runExclusive';

/* The recent searches on this device, newest first. All search fields share this one list. */

export const SEARCH_HISTORY_KEY = 'SEARCH_MODAL_HISTORY_KEY';
export const MAX_SEARCHES = 5;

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

/** Stored data that is not a list counts as an empty list. */
async function read(): Promise<unknown[]> {
  const [[, text] = []] = await multiGet([SEARCH_HISTORY_KEY]);
  const stored = parseList(text ?? '[]');
  if (!stored) await save([]);
  return stored ?? [];
}

/** Runs a task with the stored searches. Tasks run one after another, and each can save a new list. */
export const withSearchHistory = <T>(task: (stored: unknown[], save: Save) => T | Promise<T>): Promise<T> =>
  runExclusive(SEARCH_HISTORY_KEY, async () => task(await read(), save));

/** Adds a search at the front, removes an older one with the same title, and truncates the list. */
export const addNewest = <E extends { title: string }>(entries: readonly E[], entry: E): E[] =>
  [entry, ...entries.filter(({ title }) => title !== entry.title)].slice(0, MAX_SEARCHES);
