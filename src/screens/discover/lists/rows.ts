/** The largest number of used posts that a feed keeps drawn. */
const MOST = 10;

/**
 * Knows which posts of a feed are drawn. The list keeps some rows that are out of reach, to draw other posts in them.
 * The posts in such rows are removed, except those in which the shopper has typed or pressed something: their state is
 * still there when the shopper comes back, as long as the feed is.
 */
export function createRows() {
  const used = new Set<string>();
  const rows = new Set<() => void>();
  let near: ReadonlySet<string> | undefined;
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
      for (const tell of rows) tell();
    },
    watch(tell: () => void): () => void {
      rows.add(tell);
      return () => {
        rows.delete(tell);
      };
    },
  };
}

export type Rows = ReturnType<typeof createRows>;
