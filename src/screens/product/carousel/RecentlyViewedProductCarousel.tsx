import { i18n, keys } from '@/i18n/i18n';
import { useRecentlyViewedQuery } from '@/screens/product/recentlyViewed';
import { ProductCarousel } from './ProductCarousel';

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
