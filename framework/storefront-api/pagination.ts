/** How many products or collections a page has unless its caller says otherwise. */
export const DEFAULT_LIMIT = 20;

/** Cursors are opaque texts from the page before. */
type Page = { limit?: number; nextCursor?: string; prevCursor?: string };

/** A query with both cursors pages forward. */
export function pagination({ limit, nextCursor, prevCursor }: Page) {
  const size = limit || DEFAULT_LIMIT;
  if (nextCursor) return { first: size, after: nextCursor };
  return prevCursor ? { last: size, before: prevCursor } : { first: size };
}
