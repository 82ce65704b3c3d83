import { isObject } from '@framework/guards/isObject';
import { addNewest, MAX_SEARCHES, withSearchHistory } from '@framework/storage/searchHistory';
import { useEffect, useState } from 'react';

/** A row's data. It may have more fields, which are passed back to the caller. */
export type SearchRecord = { title?: string | null; [field: string]: unknown };

type SearchHistoryEntry = SearchRecord & { title: string };

/** Adds a missing title, because other search fields ignore the whole list if one title is missing. */
const toEntry = (record: Record<string, unknown>): SearchHistoryEntry => ({
  ...record,
  title: String(record.title ?? ''),
});

const toEntries = (stored: unknown[]): SearchHistoryEntry[] =>
  stored.filter(isObject).slice(0, MAX_SEARCHES).map(toEntry);

const warn = (error: unknown) => console.warn(error);

/** Returns the device's recent searches. Changes appear on the screen once they have been saved. */
export function useRecentSearches({ savesEmptySearches }: { savesEmptySearches: boolean }) {
  const [history, setHistory] = useState<SearchHistoryEntry[]>([]);

  useEffect(() => {
    withSearchHistory((stored) => setHistory(toEntries(stored))).catch(warn);
  }, []);

  const change = (update: (entries: SearchHistoryEntry[]) => SearchHistoryEntry[]) =>
    withSearchHistory(async (stored, save) => {
      const entries = update(toEntries(stored));
      await save(entries);
      setHistory(entries);
    });

  const addToHistory = (record: SearchRecord) => {
    if (!record.title && !savesEmptySearches) return;
    change((entries) => addNewest(entries, toEntry(record))).catch(warn);
  };

  const clearHistory = () => {
    change(() => []).catch(() => {
      // The unchanged list on the screen already shows that clearing has failed.
    });
  };

  return { addToHistory, clearHistory, history };
}
