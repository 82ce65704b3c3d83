import type { PageInfo } from '@/records/loyalty/records.generated';

/** Where the page after this one begins; nothing after the last. The shop's lists are read in the same way. */
export const getNextCursor = (page: { pageInfo: PageInfo } | null | undefined): string | null | undefined =>
  page?.pageInfo.hasNextPage ? page.pageInfo.endCursor : undefined;
