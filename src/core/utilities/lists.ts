type Comparison<T> = (first: T, second: T) => number;

/** Creates a comparison that sorts listed items to the front, in the list's order, and all others by the fallback. */
export function prioritySort<T>(priority: readonly T[], fallback: Comparison<T>): Comparison<T> {
  const getRank = (item: T) => (priority.includes(item) ? priority.indexOf(item) : priority.length);
  return (first, second) => {
    const isListed = priority.includes(first) || priority.includes(second);
    return isListed ? getRank(first) - getRank(second) : fallback(first, second);
  };
}

const collators = new Map<string | undefined, Intl.Collator>();

/**
 * Compares texts in the order of a language, by default the phone's. `localeCompare` would load the language again for
 * each pair, which is slow for long lists on a phone.
 */
export function compareTexts(first: string, second: string, language?: string): number {
  const collator = collators.get(language) ?? new Intl.Collator(language);
  collators.set(language, collator);
  return collator.compare(first, second);
}
