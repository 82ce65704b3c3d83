import type {
  ReviewSource,
  ReviewSummary,
} from '@framework/app-builder/components/listing/ProductIndexProps';
import type { ListedProduct } from '@framework/app-builder/components/listing/ProductIndexRecord';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

/**
 * The review summaries of products, as they arrive. Summaries that failed are asked for again along with those of
 * further products.
 */
export function useReviewSummaries(
  products: readonly ListedProduct[] | undefined,
  map: string,
  source?: ReviewSource,
): readonly ReviewSummary[] {
  const [summaries, setSummaries] = useState<readonly ReviewSummary[]>([]);
  const asked = useRef(new Set<string>());
  const ask = useEffectEvent((unknown: readonly ListedProduct[]) => {
    const ids = source?.productIdMapper(unknown, map).filter((id) => !asked.current.has(id)) ?? [];
    if (!source || ids.length === 0) return;
    for (const id of ids) asked.current.add(id);
    source.fetchReviewSummary({ ids }).then(
      (found) => setSummaries((held) => [...held, ...found]),
      (error) => {
        for (const id of ids) asked.current.delete(id);
        console.warn('Could not get reviews', error);
      },
    );
  });
  useEffect(() => {
    if (products) ask(products.filter(({ review }) => !review));
  }, [products]);
  return summaries;
}
