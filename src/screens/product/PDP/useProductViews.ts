import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { logError } from '@/core/logging/console';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useRecentlyViewedAddMutation } from '@/screens/product/queries/recentlyViewed';

/** The reported views: a visit's key and the id of a color. A page may be rendered again during the same visit. */
const reported = new Set<string>();

/** Adds the product that a page was opened for to the recently viewed ones, and reports each color shown there. */
export function useProductViews({ id }: CorlaProduct, shown: CorlaProduct): void {
  const { mutate: remember } = useRecentlyViewedAddMutation();
  useEffect(() => remember(id, { onError: logError }), [id, remember]);

  const { key: visit } = useRoute();
  const report = () => {
    const view = `${visit} ${shown.id}`;
    // A product from a list has no price to report yet.
    if (shown.type === PRODUCT_TYPE.REDUCED || reported.has(view)) return;
    reported.add(view);
    analytics.screen.logViewProduct(shown);
  };
  useFocusEffect(report);
}
