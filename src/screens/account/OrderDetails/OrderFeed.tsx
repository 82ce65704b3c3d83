import { usePalette } from '@/components/ui/Text/usePalette';
import { CorlaFeed } from '@/screens/discover/CorlaFeed';
import { useRecentlyViewedQuery } from '@/screens/product/recentlyViewed/RecentlyViewedProductCarousel';
import { matchPage } from './matchPage';

/** What is published for a shopper who looks at an order, and for one who has looked at no products yet. */
export function OrderFeed() {
  const palette = usePalette();
  const { data: products, isLoading } = useRecentlyViewedQuery();
  if (isLoading) return null;
  const tag = products?.length ? '' : 'order-details_no-recently-viewed';
  return (
    <CorlaFeed
      handleContent={(posts) => matchPage(posts, palette)}
      // A feed keeps the posts of the tags that it was first drawn with.
      key={tag}
      scroll={false}
      tags={['order-details', tag]}
    />
  );
}
