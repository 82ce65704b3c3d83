import { View } from 'react-native';
import { usePalette } from '@/components/ui/Text/usePalette';
import { CorlaFeed } from '@/screens/discover/CorlaFeed';
import { renderInline } from '@/screens/discover/lists/renderInline';
import { useRecentlyViewedQuery } from '@/screens/product/recentlyViewed/RecentlyViewedProductCarousel';
import { applyPageColors } from './applyPageColors';

/** The posts published for order screens. Some are only for shoppers without recently viewed products. */
export function OrderFeed() {
  const palette = usePalette();
  const { data: products, isLoading } = useRecentlyViewedQuery();
  if (isLoading) return null;
  const tag = products?.length ? '' : 'order-details_no-recently-viewed';
  return (
    // Without this view, the feed would fill the rest of the dark page with the light background of its posts.
    <View>
      <CorlaFeed
        transformContent={(posts) => applyPageColors(posts, palette)}
        // A feed ignores later changes of its tags.
        key={tag}
        renderFeed={renderInline}
        renderGhost={() => null}
        tags={['order-details', tag]}
      />
    </View>
  );
}
