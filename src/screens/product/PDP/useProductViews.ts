import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { logError } from '@/core/logging/console';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useRecentlyViewedAddMutation } from '@/screens/product/queries/recentlyViewed';

/** Reported views, as route key and color id. A page may mount again during the same visit. */
const reported = new Set<string>();

/** Adds the page's original product to the recently viewed ones, and reports each color shown. */
export function useProductViews({ id }: CorlaProduct, shown: CorlaProduct): void {
  const { mutate: remember } = useRecentlyViewedAddMutation();
  useEffect(() => remember(id, { onError: logError }), [id, remember]);

  const { key: visit } = useRoute();
  const report = () => {
    const view = `${visit} ${shown.id}`;
    // A reduced product has no price to report yet.
    if (shown.type === PRODUCT_TYPE.REDUCED || reported.has(view)) return;
    reported.add(view);
    analytics.screen.logViewProduct(shown);
  };
  useFocusEffect(report);
}
