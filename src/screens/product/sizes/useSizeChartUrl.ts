import { env } from '@framework/env/env';
import { useLocale } from '@/core/locale/useLocale';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** The page of the shop that shows how a product's sizes are measured. */
export function useSizeChartUrl({ slug }: Pick<CorlaProduct, 'slug'>): string | undefined {
  const shop = useLocale()?.regionSelector(env.dataSource.shopify.shop).baseUrl;
  return shop && `${shop}/collections/corla/products/${encodeURIComponent(slug)}?view=size-chart`;
}
