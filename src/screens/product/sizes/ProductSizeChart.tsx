import { env } from '@framework/env/env';
import { useLocale } from '@/core/locale/useLocale';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { SizeChartWebviewModal } from './SizeChartWebviewModal';

type Props = { product: Pick<CorlaProduct, 'slug'>; visible: boolean; onClose: () => void };

/** The product's size chart, from the shop's website. */
export function ProductSizeChart({ product: { slug }, ...sheet }: Props) {
  const locale = useLocale();
  if (!locale) return null;
  const shopUrl = env.dataSource.shopify.shop[locale.region].baseUrl;
  const url = `${shopUrl}/collections/corla/products/${encodeURIComponent(slug)}?view=size-chart`;
  return <SizeChartWebviewModal {...sheet} url={url} />;
}
