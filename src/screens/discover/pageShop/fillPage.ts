import type { PageData } from '@framework/commerce-integration';
import { DEFAULT_LIMIT } from '@framework/storefront-api/pagination';
import { MAX_PAGE_QUERIES } from '@/core/constants';

type Page = { products: readonly unknown[]; pageData?: PageData };

/** The largest number of products that one further look asks for. A page can get longer than wanted by as many. */
const MOST = 40;

function join<P extends Page>(before: P, after: P, limit?: number): P {
  const { hasPrevPage, prevCursor } = before.pageData ?? {};
  return {
    ...after,
    products: [...before.products, ...after.products],
    pageData: { ...after.pageData, hasPrevPage, limit, prevCursor },
  };
}

/**
 * Returns a page at least as long as it was asked for, though some of its products are left out: others come from
 * further on in the list. Each look takes in more than the last one, so that a few are enough where hardly anything is
 * left.
 */
export async function fillPage<P extends Page>(
  asked: PageData = {},
  fetch: (from: PageData) => Promise<P>,
): Promise<P> {
  const isBack = Boolean(asked.prevCursor && !asked.nextCursor);
  const getCursor = ({ pageData = {} }: P) =>
    isBack ? pageData.hasPrevPage && pageData.prevCursor : pageData.hasNextPage && pageData.nextCursor;
  let page = await fetch(asked);
  const limit = page.pageData?.limit;
  for (let looks = 0; looks < MAX_PAGE_QUERIES; looks += 1) {
    const missing = (limit || DEFAULT_LIMIT) - page.products.length;
    const cursor = getCursor(page);
    if (missing <= 0 || !cursor) break;
    const from = isBack ? { prevCursor: cursor } : { nextCursor: cursor };
    const further = await fetch({ ...from, limit: Math.min(missing * 2 ** looks, MOST) });
    page = isBack ? join(further, page, limit) : join(page, further, limit);
  }
  if (page.products.length || getCursor(page)) return page;
  // All further products are left out, so the shopper was at the list's beginning or end, and stays there.
  if (isBack) return fillPage({ ...asked, prevCursor: undefined }, fetch);
  const { hasPrevPage, prevCursor } = page.pageData ?? {};
  if (!asked.nextCursor || !hasPrevPage || !prevCursor) return page;
  const last = await fillPage({ ...asked, nextCursor: undefined, prevCursor }, fetch);
  return { ...last, pageData: { ...last.pageData, hasNextPage: false, nextCursor: undefined } };
}
