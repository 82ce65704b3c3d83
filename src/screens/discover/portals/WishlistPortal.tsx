import { TarvikStory } from '@framework/engagement/feeds/TarvikStory';
import { content } from '@framework/env/env';
import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { getStyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { renderInline } from '@/screens/discover/lists/renderInline';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { WishlistCarousel } from '@/screens/product/carousel/WishlistCarousel';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** The shopper's favorites, or a story if the list is empty. */
export function WishlistPortal() {
  const { screenWidth } = useScreenDimensions();
  const { wishlistProducts: products } = useWishlist();
  if (!products) return null;
  if (!products.length) return <WishlistStory />;
  return (
    <WishlistCarousel
      event="wishlist"
      // A single product is as wide as the screen.
      imageWidth={products.length > 1 ? undefined : screenWidth - 2 * HORIZONTAL_MARGIN}
      noSnap
    />
  );
}

/** The margin at both sides of the product. */
const HORIZONTAL_MARGIN = 20;

/** Returns the ID of the story for members who wear only menswear or only womenswear, or else the general one. */
function chooseStoryId(tags: readonly string[] | null | undefined): string {
  const { any, menswear, womenswear } = content.wishlistStories;
  // A plain tag "menswear" is not an answer to the quiz.
  const responses = tags?.filter((tag) => /^clothingline:/i.test(tag));
  const lines = getStyleQuizAnswers(responses).clothingLines ?? [];
  if (lines.includes('menswear') === lines.includes('womenswear')) return any;
  return lines.includes('menswear') ? menswear : womenswear;
}

function WishlistStory() {
  const navigation = useFeedNavigation();
  const { data: tags } = useDefinedQuery(customerTagsQuery());
  return (
    <TarvikStory
      {...navigation}
      postID={chooseStoryId(tags)}
      renderFailure={() => null}
      renderFeed={renderInline}
      renderGhost={() => null}
    />
  );
}
