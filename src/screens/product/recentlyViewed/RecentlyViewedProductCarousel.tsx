import { fetchShopifyProducts } from '@/commerce/products/queries/fetchShopifyProducts';
import { i18n, keys } from '@/i18n/i18n';
import { ProductCarousel } from '@/screens/product/carousel/ProductCarousel';
import { getRecentlyViewedIds } from '@/screens/product/queries/recentlyViewed';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

const recentlyViewedQuery = defineQuery(() => ({
  key: ['local', 'recently-viewed'],
  fetch: async () => fetchShopifyProducts({ productIds: await getRecentlyViewedIds() }),
  access: 'everybody',
}));

export const useRecentlyViewedQuery = () => useDefinedQuery(recentlyViewedQuery());

type Props = { hideSubtitle?: boolean; imageSize?: number; onImagePress?: () => void };

export function RecentlyViewedProductCarousel({ hideSubtitle, imageSize, onImagePress }: Props) {
  const { data: products } = useRecentlyViewedQuery();
  return (
    <ProductCarousel
      alignLeft
      event="recently_viewed"
      hasBottomButton
      imageWidth={imageSize}
      noSnap
      onImagePress={onImagePress}
      products={products ?? []}
      subtitle={hideSubtitle ? undefined : i18n.string(keys.recentlyViewed.subtitle)}
      title={i18n.string(keys.recentlyViewed.portalHeader)}
    />
  );
}
