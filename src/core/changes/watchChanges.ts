import { hashKey, partialMatchKey, type QueryKey } from '@tanstack/react-query';

/*
 * Detects stale responses: the request was sent before a change, and its response arrived after it. Such a response
 * must not overwrite the change.
 */

/** The last change under each key, with its number among all changes. */
const changes = new Map<string, { key: QueryKey; number: number }>();
let count = 0;

/** Records a change of all data under a key, in the query cache or in another store. */
export function recordChange(key: QueryKey): void {
  count += 1;
  changes.set(hashKey(key), { key, number: count });
}

/** Returns whether the data under a key has changed since the watch started. */
export type HasChanged = (key: QueryKey) => boolean;

/**
 * Starts to watch for changes. Call it just before a request.
 *
 *     const hasChanged = watchChanges();
 *     const response = await request();
 *     if (!hasChanged(key)) store(response);
 */
export function watchChanges(): HasChanged {
  const start = count;
  return (key) =>
    [...changes.values()].some((change) => change.number > start && partialMatchKey(key, change.key));
}
