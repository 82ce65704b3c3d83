import { isObject } from '@framework/guards/isObject';
import { addNewest, MOST_SEARCHES, withSearchHistory } from '@framework/storage/searchHistory';
import { useEffect, useState } from 'react';

/** A row's record. It may hold more fields, which the caller gets back. */
export type SearchRecord = { title?: string | null; [field: string]: unknown };

type SearchHistoryEntry = SearchRecord & { title: string };

/** Adds a missing title, because other search fields ignore the whole list if one title is missing. */
const toEntry = (record: Record<string, unknown>): SearchHistoryEntry => ({
  ...record,
  title: String(record.title ?? ''),
});

const listEntries = (stored: unknown[]): SearchHistoryEntry[] =>
  stored.filter(isObject).slice(0, MOST_SEARCHES).map(toEntry);

const warn = (error: unknown) => console.warn(error);

/** The device's recent searches. Changes appear on the screen once they have been saved. */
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
      // The list on the screen still shows that the searches were not cleared.
    });
  };

  return { addToHistory, clearHistory, history };
}
