/** Of the used posts. A feed would otherwise hold more and more. */
const MOST = 10;

/**
 * Says which posts of a feed are drawn. Its list keeps some rows that are out of reach, to draw other posts in them. The post
 * in such a row goes all the same, unless the shopper has typed, chosen or pressed something in it: that is still there when
 * they come back, for as long as the feed is.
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
