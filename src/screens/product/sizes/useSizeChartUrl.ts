import { useEffect, useState } from 'react';
import { getShopifyAPIConfig } from '@/commerce/storefront/config';
import { logError } from '@/core/logging/console';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** The page of the shop that shows how a product's sizes are measured. */
export function useSizeChartUrl({ slug }: Pick<CorlaProduct, 'slug'>): string | undefined {
  const [shop, setShop] = useState<string>();
  useEffect(() => {
    getShopifyAPIConfig()
      .then(({ baseUrl }) => setShop(baseUrl))
      .catch(logError);
  }, []);
  return shop && `${shop}/collections/corla/products/${encodeURIComponent(slug)}?view=size-chart`;
}
