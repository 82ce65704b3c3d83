/** The largest number of used posts that a feed keeps rendered. */
const MOST = 10;

/**
 * Knows which posts of a feed are rendered, and which of them are visible.
 *
 * The list keeps some rows that are out of reach, to render other posts in them. The posts in such rows are removed,
 * except those in which the shopper has typed or pressed something: their state is still there when the shopper comes
 * back, as long as the feed is.
 *
 * A widget that was never seen may become as high as the screen, or stay empty. Posts below it load meanwhile, but they
 * are visible only when they can't jump any more.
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
    isDrawn: (id: string) => isUsed(id) || !near || near.has(id),
    use(id: string): void {
      // The newest come last.
      used.delete(id);
      used.add(id);
      const [oldest = ''] = used;
      if (used.size > MOST) used.delete(oldest);
    },
    /** To be called with the posts that are within reach. */
    setNear(ids: readonly string[]): void {
      near = new Set(ids);
      notifyAll();
    },
    /** Holds back the posts from this place on. Returns the function that lets them go. */
    hold(place: number): () => void {
      held.add(place);
      notifyAll();
      return () => {
        held.delete(place);
        notifyAll();
      };
    },
    /** To be called with the place of a post that is visible. No widget above it can hold it back any more. */
    noteShown(place: number): void {
      if (place <= lastShown) return;
      lastShown = place;
      notifyAll();
    },
    /** The place of the first post that is held back, or infinity. */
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
