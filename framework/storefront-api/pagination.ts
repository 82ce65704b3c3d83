/** The default number of products or collections per page. */
export const DEFAULT_LIMIT = 20;

/** Both cursors come from a page that is already loaded. */
type Page = { limit?: number; nextCursor?: string; prevCursor?: string };

/** Returns the pagination variables of a query. With both cursors, the query pages forward. */
export function pagination({ limit, nextCursor, prevCursor }: Page) {
  const size = limit || DEFAULT_LIMIT;
  if (nextCursor) return { first: size, after: nextCursor };
  return prevCursor ? { last: size, before: prevCursor } : { first: size };
}

/** A loaded page: its position in the list, and the cursors of its edges. */
export type Connection = {
  pageInfo: { hasNextPage: boolean; hasPreviousPage: boolean };
  edges: readonly { cursor: string }[];
};
