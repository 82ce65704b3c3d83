import { useEffect, useEffectEvent } from 'react';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { logError } from '@/core/logging/console';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useRecentlyViewedAddMutation } from '@/screens/product/queries/recentlyViewed';

/** Adds the product that a page was opened for to the recently viewed ones, and reports each colour shown there. */
export function useProductViews({ id }: CorlaProduct, shown: CorlaProduct): void {
  const { mutate: remember } = useRecentlyViewedAddMutation();
  useEffect(() => remember(id, { onError: logError }), [id, remember]);

  const report = useEffectEvent(() => analytics.screen.logViewProduct(shown));
  // A product from a list has no price to report yet.
  const isKnown = shown.type !== PRODUCT_TYPE.REDUCED;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each product.
  useEffect(() => {
    if (isKnown) report();
  }, [shown.id, isKnown]);
}
