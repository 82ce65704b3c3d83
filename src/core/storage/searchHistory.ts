import { createExternalState } from '@/core/externalState/createExternalState';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { AsyncStorageKeys } from './keys';
import { runExclusive } from './runExclusive';
import { getStorageValue, setStorageValue } from './storage';

/** Whatever else a search field notes of a search stays with it. */
export type SearchHistoryEntry = { title: string };

const MOST = 5;
const { SearchHistory } = AsyncStorageKeys;

const isHistory = g.array(g.object({ title: g.string() }));

const [useSearchHistory, { setState }] = createExternalState<readonly SearchHistoryEntry[]>([]);

/** What was searched for last, newest first, for every search field alike. Empty until it has been loaded. */
export { useSearchHistory };

const read = async (): Promise<SearchHistoryEntry[]> =>
  parseJSON(await getStorageValue(SearchHistory), isHistory, { ignoreError: true }) ?? [];

/** Each change begins with what the one before it has left. */
const change = (update: (entries: SearchHistoryEntry[]) => SearchHistoryEntry[]): Promise<void> =>
  runExclusive(SearchHistory, async () => {
    const entries = update(await read());
    setState(entries);
    await setStorageValue(SearchHistory, entries);
  });

export const loadSearchHistory = (): Promise<void> =>
  runExclusive(SearchHistory, async () => setState(await read()));

export const addToSearchHistory = (entry: SearchHistoryEntry): Promise<void> =>
  change((entries) => [entry, ...entries.filter(({ title }) => title !== entry.title)].slice(0, MOST));

export const clearSearchHistory = (): Promise<void> => change(() => []);
