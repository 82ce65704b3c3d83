import type { ProductQuery } from '../records/ProductQuery';

const PAGE_SIZE = 20;

/** A query with both cursors pages forward. */
export function pagination({ limit, nextCursor, prevCursor }: ProductQuery) {
  const size = limit || PAGE_SIZE;
  if (nextCursor) return { first: size, after: nextCursor };
  return prevCursor ? { last: size, before: prevCursor } : { first: size };
}
