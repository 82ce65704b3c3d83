type Comparison<T> = (first: T, second: T) => number;

/** Creates a comparison that puts the items of `priority` first, in that order, and sorts the rest by the fallback. */
export function prioritySort<T>(priority: readonly T[], fallback: Comparison<T>): Comparison<T> {
  const getRank = (item: T) => (priority.includes(item) ? priority.indexOf(item) : priority.length);
  return (first, second) => {
    const isListed = priority.includes(first) || priority.includes(second);
    return isListed ? getRank(first) - getRank(second) : fallback(first, second);
  };
}

const collators = new Map<string | undefined, Intl.Collator>();

/**
 * Compares strings in the order of a language, by default the phone's. Faster than `localeCompare`, which loads the
 * language again for each pair.
 */
export function compareStrings(first: string, second: string, language?: string): number {
  const collator = collators.get(language) ?? new Intl.Collator(language);
  collators.set(language, collator);
  return collator.compare(first, second);
}
