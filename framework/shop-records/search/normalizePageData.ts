import { type Connection, DEFAULT_LIMIT } from '@framework/storefront-api/pagination';
import type { PageData } from './CommerceProductIndex';

/** Creates the paging data from a response. The limit is that of the request. */
export function normalizePageData(
  { pageInfo, edges }: Connection,
  { limit, nextCursor, prevCursor }: PageData = {},
): PageData {
  const { hasNextPage, hasPreviousPage } = pageInfo;
  return {
    limit: limit ?? (nextCursor || prevCursor ? DEFAULT_LIMIT : undefined),
    hasNextPage,
    hasPrevPage: hasPreviousPage,
    nextCursor: hasNextPage ? edges.at(-1)?.cursor : undefined,
    prevCursor: hasPreviousPage ? edges[0]?.cursor : undefined,
  };
}
