type Comparison<T> = (first: T, second: T) => number;

/** Makes a comparison that sorts listed items to the front, in the list's order, and all others by the fallback. */
export function prioritySort<T>(priority: readonly T[], fallback: Comparison<T>): Comparison<T> {
  const getRank = (item: T) => (priority.includes(item) ? priority.indexOf(item) : priority.length);
  return (first, second) => {
    const isListed = priority.includes(first) || priority.includes(second);
    return isListed ? getRank(first) - getRank(second) : fallback(first, second);
  };
}
