import { content } from '@framework/env/env';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { getStyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { TarvikStory } from '@/screens/discover/feed-config/feed';
import { renderInline } from '@/screens/discover/lists/renderInline';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** Returns the ID of the story for members who wear only menswear or only womenswear, or else the general one. */
function chooseStoryId(tags: readonly string[] | null | undefined): string {
  const { any, menswear, womenswear } = content.wishlistStories;
  // A plain tag "menswear" is not an answer to the quiz.
  const responses = tags?.filter((tag) => /^clothingline:/i.test(tag));
  const lines = getStyleQuizAnswers(responses).clothingLines ?? [];
  if (lines.includes('menswear') === lines.includes('womenswear')) return any;
  return lines.includes('menswear') ? menswear : womenswear;
}

export function WishlistStory() {
  const { open } = useNavigator();
  const { handleShowStory } = useFeedNavigation();
  const { data: tags } = useDefinedQuery(customerTagsQuery());
  return (
    <TarvikStory
      handleDeeplink={(url) => open(url)}
      handleShowStory={handleShowStory}
      postID={chooseStoryId(tags)}
      renderFailure={() => null}
      renderFeed={renderInline}
      renderGhost={() => null}
    />
  );
}
