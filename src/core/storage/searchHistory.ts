import { createExternalState } from '@framework/state/createExternalState';
import { addNewest, withSearchHistory } from '@framework/storage/searchHistory';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';

/** A past search. Search fields may store further properties with it. */
export type SearchHistoryEntry = { title: string };

const isHistory = g.array(g.object({ title: g.string() }));

const [useSearchHistory, { setState }] = createExternalState<readonly SearchHistoryEntry[]>([]);

/** The last searches, newest first, shared by all search fields. Empty until the history has been loaded. */
export { useSearchHistory };

const parseEntries = (stored: unknown): SearchHistoryEntry[] => validate(stored, isHistory) ?? [];

const updateHistory = (update: (entries: SearchHistoryEntry[]) => SearchHistoryEntry[]): Promise<void> =>
  withSearchHistory((stored, save) => {
    const entries = update(parseEntries(stored));
    setState(entries);
    return save(entries);
  });

export const loadSearchHistory = (): Promise<void> =>
  withSearchHistory((stored) => setState(parseEntries(stored)));

export const addToSearchHistory = (entry: SearchHistoryEntry): Promise<void> =>
  updateHistory((entries) => addNewest(entries, entry));

export const clearSearchHistory = (): Promise<void> => updateHistory(() => []);
