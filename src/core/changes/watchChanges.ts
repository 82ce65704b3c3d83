import { hashKey, partialMatchKey, type QueryKey } from '@tanstack/react-query';

/**
 * Finds stale responses: the service was asked before a change, and answered after it. Such a response never replaces
 * what the change has written.
 */

/** The last change under each key, with its number among all changes. */
const changes = new Map<string, { key: QueryKey; number: number }>();
let count = 0;

/** Notes a change of all data under a key. The keys are those of queries, or of data that is kept elsewhere. */
export function noteChangeOf(key: QueryKey): void {
  count += 1;
  changes.set(hashKey(key), { key, number: count });
}

/** Tells whether the data under a key has changed since the watch began. */
export type HasChanged = (key: QueryKey) => boolean;

/**
 * Begins to watch for changes, just before a service is asked.
 *
 *     const hasChanged = watchChanges();
 *     const answer = await ask();
 *     if (!hasChanged(key)) keep(answer);
 */
export function watchChanges(): HasChanged {
  const start = count;
  return (key) =>
    [...changes.values()].some((change) => change.number > start && partialMatchKey(key, change.key));
}
