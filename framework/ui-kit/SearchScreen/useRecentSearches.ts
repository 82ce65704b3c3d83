import { isObject } from '@framework/guards/isObject';
import { addNewest, MOST_SEARCHES, withSearchHistory } from '@framework/storage/searchHistory';
import { useEffect, useState } from 'react';

/** A row's record, with all that its owner knows of it. */
export type SearchRecord = { title?: string | null; [field: string]: unknown };

type SearchHistoryEntry = SearchRecord & { title: string };

/** Other search fields take a list for none where a title is missing. */
const toEntry = (record: Record<string, unknown>): SearchHistoryEntry => ({
  ...record,
  title: String(record.title ?? ''),
});

const listEntries = (stored: unknown[]): SearchHistoryEntry[] =>
  stored.filter(isObject).slice(0, MOST_SEARCHES).map(toEntry);

const warn = (error: unknown) => console.warn(error);

/** The device's recent searches as a screen shows them: each change is seen once it is written. */
export function useRecentSearches({ keepsUntitled }: { keepsUntitled: boolean }) {
  const [history, setHistory] = useState<SearchHistoryEntry[]>([]);

  useEffect(() => {
    withSearchHistory((stored) => setHistory(listEntries(stored))).catch(warn);
  }, []);

  const change = (update: (entries: SearchHistoryEntry[]) => SearchHistoryEntry[]) =>
    withSearchHistory(async (stored, save) => {
      const entries = update(listEntries(stored));
      await save(entries);
      setHistory(entries);
    });

  const addToHistory = (record: SearchRecord) => {
    if (!record.title && !keepsUntitled) return;
    change((entries) => addNewest(entries, toEntry(record))).catch(warn);
  };

  const clearHistory = () => {
    change(() => []).catch(() => {
      // The list on show says that nothing was cleared.
    });
  };

  return { addToHistory, clearHistory, history };
}
