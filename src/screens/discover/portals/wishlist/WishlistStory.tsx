import type { RenderFeed } from '@framework/engagement/containers/FeedContext';
import { content } from '@framework/env/env';
import { Fragment } from 'react';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { useNavigator } from '@/navigation/navigator';
import { getStyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import { TarvikStory } from '@/screens/discover/feed-config/feed';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';

/** The story for those who wear one of the two lines, or else everybody's. */
function chooseStory(tags: readonly string[] | null | undefined): string {
  const { any, menswear, womenswear } = content.wishlistStories;
  const lines = getStyleQuizAnswers(tags)?.clothingLines ?? [];
  if (lines.includes('menswear') === lines.includes('womenswear')) return any;
  return lines.includes('menswear') ? menswear : womenswear;
}

/** It scrolls with the feed around it, and takes no room while there is nothing in it. */
const renderStory: RenderFeed = ({ data, keyExtractor, renderItem }) =>
  data.map((item, index) => <Fragment key={keyExtractor(item)}>{renderItem({ index, item })}</Fragment>);

export function WishlistStory() {
  const { open } = useNavigator();
  const { data: tags } = useDefinedQuery(customerTagsQuery());
  return (
    <TarvikStory
      handleDeeplink={(address) => open(address)}
      postID={chooseStory(tags)}
      renderFeed={renderStory}
      renderGhost={() => null}
    />
  );
}
