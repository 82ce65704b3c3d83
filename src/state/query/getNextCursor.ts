import type { PageInfo } from '@/records/loyalty/records.generated';

/**
 * Returns the cursor of the next page, or undefined after the last one. Works for lists of the loyalty back-end and of
 * the shop.
 */
export const getNextCursor = (page: { pageInfo: PageInfo } | null | undefined): string | null | undefined =>
  page?.pageInfo.hasNextPage ? page.pageInfo.endCursor : undefined;
