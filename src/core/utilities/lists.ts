/** A reversed copy. */
export const reverseArray = <T>(list: readonly T[] | null | undefined): T[] | undefined =>
  list ? [...list].reverse() : undefined;

type Comparison<T> = (first: T, second: T) => number;

/** Sorts the listed items to the front, in the list's order, and the others as the fallback says. */
export function prioritySort<T>(priority: readonly T[], fallback: Comparison<T>): Comparison<T> {
  const getRank = (item: T) => (priority.includes(item) ? priority.indexOf(item) : priority.length);
  return (first, second) => {
    const isListed = priority.includes(first) || priority.includes(second);
    return isListed ? getRank(first) - getRank(second) : fallback(first, second);
  };
}
