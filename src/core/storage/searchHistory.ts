import { addNewest, withSearchHistory } from '@framework/storage/searchHistory';
import { createExternalState } from '@/core/externalState/createExternalState';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';

/** Whatever else a search field notes of a search stays with it. */
export type SearchHistoryEntry = { title: string };

const isHistory = g.array(g.object({ title: g.string() }));

const [useSearchHistory, { setState }] = createExternalState<readonly SearchHistoryEntry[]>([]);

/** What was searched for last, newest first, for every search field alike. Empty until it has been loaded. */
export { useSearchHistory };

const listEntries = (stored: unknown): SearchHistoryEntry[] => validate(stored, isHistory) ?? [];

const change = (update: (entries: SearchHistoryEntry[]) => SearchHistoryEntry[]): Promise<void> =>
  withSearchHistory((stored, save) => {
    const entries = update(listEntries(stored));
    setState(entries);
    return save(entries);
  });

export const loadSearchHistory = (): Promise<void> =>
  withSearchHistory((stored) => setState(listEntries(stored)));

export const addToSearchHistory = (entry: SearchHistoryEntry): Promise<void> =>
  change((entries) => addNewest(entries, entry));

export const clearSearchHistory = (): Promise<void> => change(() => []);
