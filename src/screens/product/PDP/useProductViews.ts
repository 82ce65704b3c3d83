import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { logError } from '@/core/logging/console';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { addRecentlyViewed } from '@/screens/product/recentlyViewed';

/** Reported views, as route key and color id. A page may mount again during the same visit. */
const reportedViews = new Set<string>();

/** Adds the page's original product to the recently viewed ones, and reports each color shown. */
export function useProductViews({ id }: CorlaProduct, shownProduct: CorlaProduct): void {
  useEffect(() => void addRecentlyViewed(id).catch(logError), [id]);

  const { key: routeKey } = useRoute();
  const report = () => {
    const view = `${routeKey} ${shownProduct.id}`;
    // A product from a list may have no price to report yet.
    if (shownProduct.type === PRODUCT_TYPE.REDUCED || reportedViews.has(view)) return;
    reportedViews.add(view);
    analytics.screen.logViewProduct(shownProduct);
  };
  useFocusEffect(report);
}
