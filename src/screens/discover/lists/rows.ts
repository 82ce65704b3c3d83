/** The maximum number of used posts that a feed keeps rendered. */
const MAX_USED = 10;

/**
 * Tracks which posts of a feed are rendered, and which of them are visible.
 *
 * The list keeps some rows that are far out of view, to recycle them for other posts. The posts in such rows are
 * unmounted, except those in which the shopper has typed or pressed something: their state is kept as long as the feed
 * is mounted.
 *
 * A widget that was never seen may become as high as the screen, or stay empty. The posts below it already load, but
 * they become visible only when their position is final.
 */
export function createRows() {
  const used = new Set<string>();
  const listeners = new Set<() => void>();
  const hidingIndexes = new Set<number>();
  let lastVisible = -1;
  let nearbyIds: ReadonlySet<string> | undefined;
  const notifyAll = () => {
    for (const listener of listeners) listener();
  };
  const isUsed = (id: string) => used.has(id);
  return {
    isUsed,
    isRendered: (id: string) => isUsed(id) || !nearbyIds || nearbyIds.has(id),
    markUsed(id: string): void {
      // The newest come last.
      used.delete(id);
      used.add(id);
      const [oldest = ''] = used;
      if (used.size > MAX_USED) used.delete(oldest);
    },
    /** Sets the posts that are near the screen. */
    setNearby(ids: readonly string[]): void {
      nearbyIds = new Set(ids);
      notifyAll();
    },
    /** Hides the posts from this index on. Returns the function that shows them again. */
    hideFrom(index: number): () => void {
      hidingIndexes.add(index);
      notifyAll();
      return () => {
        hidingIndexes.delete(index);
        notifyAll();
      };
    },
    /** Notes the index of a visible post. Widgets above it can no longer hide it. */
    markVisible(index: number): void {
      if (index <= lastVisible) return;
      lastVisible = index;
      notifyAll();
    },
    /** Returns the index of the first hidden post, or `Infinity`. */
    getFirstHidden: () => Math.min(...[...hidingIndexes].filter((index) => index > lastVisible)),
    isHidingAny: () => hidingIndexes.size > 0,
    watch(listener: () => void): () => void {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

export type Rows = ReturnType<typeof createRows>;
