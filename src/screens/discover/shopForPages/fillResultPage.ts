import type { PageData } from '@framework/shop-records/CommerceProductIndex';
import { DEFAULT_LIMIT } from '@framework/storefront-api/pagination';

type Page = { products: readonly unknown[]; pageData?: PageData };

/** The maximum number of products per additional request. A page can exceed its limit by as many. */
const MAX_PRODUCTS = 40;

function mergePages<P extends Page>(before: P, after: P, limit?: number): P {
  const { hasPrevPage, prevCursor } = before.pageData ?? {};
  return {
    ...after,
    products: [...before.products, ...after.products],
    pageData: { ...after.pageData, hasPrevPage, limit, prevCursor },
  };
}

/**
 * Returns a page with at least as many products as requested. Where some are filtered out, more are fetched from the
 * next pages. Each request is larger than the last one, so that a few are enough even if most products are filtered
 * out.
 */
export async function fillResultPage<P extends Page>(
  requested: PageData = {},
  fetchPage: (cursors: PageData) => Promise<P>,
): Promise<P> {
  const isBackward = Boolean(requested.prevCursor && !requested.nextCursor);
  const getCursor = ({ pageData = {} }: P) =>
    isBackward ? pageData.hasPrevPage && pageData.prevCursor : pageData.hasNextPage && pageData.nextCursor;
  let page = await fetchPage(requested);
  const limit = page.pageData?.limit;
  // Ends with the list's last page at the latest.
  for (let requests = 0; ; requests += 1) {
    const missingCount = (limit || DEFAULT_LIMIT) - page.products.length;
    const cursor = getCursor(page);
    if (missingCount <= 0 || !cursor) break;
    const cursors = isBackward ? { prevCursor: cursor } : { nextCursor: cursor };
    const nextPage = await fetchPage({
      ...cursors,
      limit: Math.min(missingCount * 2 ** requests, MAX_PRODUCTS),
    });
    page = isBackward ? mergePages(nextPage, page, limit) : mergePages(page, nextPage, limit);
  }
  if (page.products.length) return page;
  // All further products are filtered out, so the shopper was at the start or end of the list, and stays there.
  if (isBackward) return fillResultPage({ ...requested, prevCursor: undefined }, fetchPage);
  const { hasPrevPage, prevCursor } = page.pageData ?? {};
  if (!requested.nextCursor || !hasPrevPage || !prevCursor) return page;
  const lastPage = await fillResultPage({ ...requested, nextCursor: undefined, prevCursor }, fetchPage);
  return { ...lastPage, pageData: { ...lastPage.pageData, hasNextPage: false, nextCursor: undefined } };
}
