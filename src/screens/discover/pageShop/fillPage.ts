import type { PageData } from '@framework/commerce-integration';
import { DEFAULT_LIMIT } from '@framework/storefront-api/pagination';
import { MAX_PAGE_QUERIES } from '@/core/constants';

type Page = { products: readonly unknown[]; pageData?: PageData };

/** The maximum number of products per additional request. A page can exceed its limit by as many. */
const MAX_PRODUCTS = 40;

function join<P extends Page>(before: P, after: P, limit?: number): P {
  const { hasPrevPage, prevCursor } = before.pageData ?? {};
  return {
    ...after,
    products: [...before.products, ...after.products],
    pageData: { ...after.pageData, hasPrevPage, limit, prevCursor },
  };
}

/**
 * Returns a page with at least as many products as requested, though some are filtered out: others are fetched from
 * further on in the list. Each request is larger than the last one, so that a few are enough where most products are
 * filtered out.
 */
export async function fillPage<P extends Page>(
  requested: PageData = {},
  fetch: (from: PageData) => Promise<P>,
): Promise<P> {
  const isBack = Boolean(requested.prevCursor && !requested.nextCursor);
  const getCursor = ({ pageData = {} }: P) =>
    isBack ? pageData.hasPrevPage && pageData.prevCursor : pageData.hasNextPage && pageData.nextCursor;
  let page = await fetch(requested);
  const limit = page.pageData?.limit;
  for (let requests = 0; requests < MAX_PAGE_QUERIES; requests += 1) {
    const missing = (limit || DEFAULT_LIMIT) - page.products.length;
    const cursor = getCursor(page);
    if (missing <= 0 || !cursor) break;
    const from = isBack ? { prevCursor: cursor } : { nextCursor: cursor };
    const further = await fetch({ ...from, limit: Math.min(missing * 2 ** requests, MAX_PRODUCTS) });
    page = isBack ? join(further, page, limit) : join(page, further, limit);
  }
  if (page.products.length || getCursor(page)) return page;
  // All further products are filtered out, so the shopper was at the start or end of the list, and stays there.
  if (isBack) return fillPage({ ...requested, prevCursor: undefined }, fetch);
  const { hasPrevPage, prevCursor } = page.pageData ?? {};
  if (!requested.nextCursor || !hasPrevPage || !prevCursor) return page;
  const last = await fillPage({ ...requested, nextCursor: undefined, prevCursor }, fetch);
  return { ...last, pageData: { ...last.pageData, hasNextPage: false, nextCursor: undefined } };
}
