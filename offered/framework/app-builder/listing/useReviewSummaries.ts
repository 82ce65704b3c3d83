import type { ReviewSource, ReviewSummary } from '@offered/framework/app-builder/listing/ProductIndexProps';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ListedProduct } from './ProductIndexRecord';

/**
 * Returns the review summaries of products as they arrive. Summaries that failed are requested again together with
 * those of further products.
 */
export function useReviewSummaries(
  products: readonly ListedProduct[] | undefined,
  idField: string,
  source?: ReviewSource,
): readonly ReviewSummary[] {
  const [summaries, setSummaries] = useState<readonly ReviewSummary[]>([]);
  const requestedIds = useRef(new Set<string>());
  const fetchSummaries = useEffectEvent((unreviewed: readonly ListedProduct[]) => {
    const ids =
      source?.productIdMapper(unreviewed, idField).filter((id) => !requestedIds.current.has(id)) ?? [];
    if (!source || ids.length === 0) return;
    for (const id of ids) requestedIds.current.add(id);
    source.fetchReviewSummary({ ids }).then(
      (fetched) => setSummaries((current) => [...current, ...fetched]),
      (error) => {
        for (const id of ids) requestedIds.current.delete(id);
        console.warn('Could not get reviews', error);
      },
    );
  });
  useEffect(() => {
    if (products) fetchSummaries(products.filter(({ review }) => !review));
  }, [products]);
  return summaries;
}
