/** The maximum number of used posts that a feed keeps rendered. */
const MAX_USED = 10;

/**
 * Tracks which posts of a feed are rendered, and which of them are visible.
 *
 * The list keeps some rows that are far out of view, to recycle them for other posts. The posts in such rows are
 * unmounted, except those in which the shopper has typed or pressed something: their state is kept as long as the feed
 * is mounted.
 *
 * A widget that was never seen may become as high as the screen, or stay empty. Posts below it load meanwhile, but they
 * become visible only when their position is final.
 */
export function createRows() {
  const used = new Set<string>();
  const rows = new Set<() => void>();
  const held = new Set<number>();
  let lastShown = -1;
  let near: ReadonlySet<string> | undefined;
  const notifyAll = () => {
    for (const listener of rows) listener();
  };
  const isUsed = (id: string) => used.has(id);
  return {
    isUsed,
    isRendered: (id: string) => isUsed(id) || !near || near.has(id),
    use(id: string): void {
      // The newest come last.
      used.delete(id);
      used.add(id);
      const [oldest = ''] = used;
      if (used.size > MAX_USED) used.delete(oldest);
    },
    /** Sets the posts that are near the screen. */
    setNear(ids: readonly string[]): void {
      near = new Set(ids);
      notifyAll();
    },
    /** Hides the posts from this index on. Returns the function that shows them again. */
    hold(place: number): () => void {
      held.add(place);
      notifyAll();
      return () => {
        held.delete(place);
        notifyAll();
      };
    },
    /** Notes the index of a visible post. Widgets above it can no longer hide it. */
    noteShown(place: number): void {
      if (place <= lastShown) return;
      lastShown = place;
      notifyAll();
    },
    /** Returns the index of the first hidden post, or `Infinity`. */
    getFirstHeld: () => Math.min(...[...held].filter((place) => place > lastShown)),
    isHolding: () => held.size > 0,
    watch(listener: () => void): () => void {
      rows.add(listener);
      return () => {
        rows.delete(listener);
      };
    },
  };
}

export type Rows = ReturnType<typeof createRows>;
