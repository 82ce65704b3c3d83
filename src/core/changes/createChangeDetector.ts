import { hashKey, partialMatchKey, type QueryKey } from '@tanstack/react-query';

/*
 * Detects stale responses: the request was sent before a change, and its response arrived after it. Such a response
 * must not overwrite the change.
 */

/** The last change under each key. Changes are numbered in the order in which they were made. */
const changes = new Map<string, { key: QueryKey; number: number }>();
let changeCount = 0;

/** Records a change of all data under a key, in the query cache or in another store. */
export function recordChange(key: QueryKey): void {
  changeCount += 1;
  changes.set(hashKey(key), { key, number: changeCount });
}

/** Returns whether the data under a key has changed since the watch started. */
export type HasChanged = (key: QueryKey) => boolean;

/**
 * Starts to watch for changes. Call it just before a request.
 *
 *     const hasChanged = createChangeDetector();
 *     const response = await request();
 *     if (!hasChanged(key)) store(response);
 */
export function createChangeDetector(): HasChanged {
  const countAtStart = changeCount;
  return (key) =>
    [...changes.values()].some((change) => change.number > countAtStart && partialMatchKey(key, change.key));
}
