import { View } from 'react-native';
import { usePalette } from '@/components/ui/Text/usePalette';
import { CorlaFeed } from '@/screens/discover/CorlaFeed';
import { renderInline } from '@/screens/discover/lists/renderInline';
import { useRecentlyViewedQuery } from '@/screens/product/recentlyViewed/RecentlyViewedProductCarousel';
import { matchPage } from './matchPage';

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
        handleContent={(posts) => matchPage(posts, palette)}
        // A feed keeps the posts of the tags that it first rendered with.
        key={tag}
        renderFeed={renderInline}
        tags={['order-details', tag]}
      />
    </View>
  );
}
