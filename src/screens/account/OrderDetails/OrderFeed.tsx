import { View } from 'react-native';
import { TarvikFeed } from '@/screens/discover/feed-config/feed';
import { renderInline } from '@/screens/discover/lists/renderInline';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { useRecentlyViewedQuery } from '@/screens/product/recentlyViewed';
import { usePalette } from '@/theme/styles';
import { applyPageColors } from './applyPageColors';

/** The posts published for order screens. Some are only for shoppers without recently viewed products. */
export function OrderFeed() {
  const palette = usePalette();
  const navigation = useFeedNavigation();
  const { data: products, isLoading } = useRecentlyViewedQuery();
  if (isLoading) return null;
  const tag = products?.length ? '' : 'order-details_no-recently-viewed';
  return (
    // Without this view, the feed would fill the rest of the dark page with the light background of its posts.
    <View>
      <TarvikFeed
        {...navigation}
        // A feed ignores later changes of its tags.
        key={tag}
        renderEmpty={() => null}
        renderFeed={renderInline}
        renderGhost={() => null}
        tags={['order-details', tag]}
        transformContent={(posts) => applyPageColors(posts, palette)}
      />
    </View>
  );
}
