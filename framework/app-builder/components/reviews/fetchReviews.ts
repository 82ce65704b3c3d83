import { offers } from '@framework/app-builder/zones/shared/offers';
import { isObject } from '@framework/guards/isObject';

type ReviewsQuery = { ids: unknown; page: number; limit?: number; filter?: unknown; sort?: unknown };

/** Of several reviews with one id, or without any, the last. */
function keepLast(reviews: unknown) {
  const list = Array.isArray(reviews) ? reviews.filter(isObject) : [];
  return [...new Map(list.map((review) => [String(review.id ?? ''), review])).values()];
}

/** What others say of a product, with what the source keeps apart from it. */
export async function fetchReviews(source: unknown, query: ReviewsQuery) {
  const fetchFirst = async (operation: string): Promise<unknown> => {
    const found = offers(source, operation) ? await source[operation]?.(query) : undefined;
    return Array.isArray(found) ? found[0] : undefined;
  };
  const details = await fetchFirst('fetchReviewDetails');
  if (!isObject(details)) throw new Error('Details could not be found');
  return {
    ...details,
    reviews: keepLast(details.reviews),
    summary: details.summary ?? (await fetchFirst('fetchReviewSummary')),
    statistics: details.statistics ?? (await fetchFirst('fetchReviewStatistics')),
  };
}
