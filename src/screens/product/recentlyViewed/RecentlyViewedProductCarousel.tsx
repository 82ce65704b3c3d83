import { fetchShopifyProducts } from '@/commerce/products/queries/fetchShopifyProducts';
import { i18n, keys } from '@/i18n/i18n';
import { Carousel } from '@/screens/product/carousel/Carousel';
import { getRecentlyViewedIds } from '@/screens/product/queries/recentlyViewed';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

const recentlyViewedQuery = defineQuery(() => ({
  key: ['local', 'recently-viewed'],
  fetch: async () => fetchShopifyProducts({ productIds: await getRecentlyViewedIds() }),
  access: 'everybody',
}));

export const useRecentlyViewedQuery = () => useDefinedQuery(recentlyViewedQuery());

type Props = { hideSubtitle?: boolean; imageSize?: number; onImagePress?: () => void };

export function RecentlyViewedProductCarousel({ hideSubtitle, imageSize = 236, onImagePress }: Props) {
  const { data: products } = useRecentlyViewedQuery();
  if (!products?.length) return null;
  return (
    <Carousel
      alignLeft
      buttonWidth={imageSize}
      event="recently_viewed"
      hasBottomButton
      hasSelectedColor
      imageHeight={imageSize}
      imageListWrapperPadding={10}
      imageWidth={imageSize}
      noSnap
      noTopBorder
      onImagePress={onImagePress}
      products={products}
      spaceBetweenImages={20}
      subtitle={hideSubtitle ? undefined : i18n.string(keys.recentlyViewed.subtitle)}
      title={i18n.string(keys.recentlyViewed.portalHeader)}
    />
  );
}
