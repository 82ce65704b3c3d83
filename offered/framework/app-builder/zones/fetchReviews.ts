import { isObject } from '@framework/guards/isObject';
import { hasOperation } from '@offered/framework/app-builder/hasOperation';

type ReviewsQuery = { ids: unknown; page: number; limit?: number; filter?: unknown; sort?: unknown };

/** Keeps only the last review with each id, and the last one without an id. */
function removeDuplicates(reviews: unknown) {
  const list = Array.isArray(reviews) ? reviews.filter(isObject) : [];
  return [...new Map(list.map((review) => [String(review.id ?? ''), review])).values()];
}

/** Fetches the reviews of a product, and their summary and statistics if the source stores these separately. */
export async function fetchReviews(source: unknown, query: ReviewsQuery) {
  const fetchFirst = async (operation: string): Promise<unknown> => {
    const records = hasOperation(source, operation) ? await source[operation]?.(query) : undefined;
    return Array.isArray(records) ? records[0] : undefined;
  };
  const details = await fetchFirst('fetchReviewDetails');
  if (!isObject(details)) throw new Error('Details could not be found');
  return {
    ...details,
    reviews: removeDuplicates(details.reviews),
    summary: details.summary ?? (await fetchFirst('fetchReviewSummary')),
    statistics: details.statistics ?? (await fetchFirst('fetchReviewStatistics')),
  };
}
