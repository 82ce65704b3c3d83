import type { PageInfo } from '@/records/loyalty/records.generated';

/**
 * Returns the cursor of the next page; nothing after the last. Works for the loyalty back-end's lists and the shop's.
 */
export const getNextCursor = (page: { pageInfo: PageInfo } | null | undefined): string | null | undefined =>
  page?.pageInfo.hasNextPage ? page.pageInfo.endCursor : undefined;
