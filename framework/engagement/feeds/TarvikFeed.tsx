import type { ReactNode } from 'react';
import type { FeedContextValue } from './FeedContext';
import { type FeedNavigation, Posts, type PostsProps } from './Posts';
import { TarvikContent } from './TarvikContent';
import { type FeedSource, useFeed } from './useFeed';

export type TarvikFeedProps = FeedNavigation &
  FeedSource &
  Pick<FeedContextValue, 'renderFeed'> &
  Pick<PostsProps, 'containerStyle'> & {
    /** Shows the posts of the magazine, each as a full-screen page, instead of a list of posts. */
    isMagazine?: boolean;
    /** Rendered while the feed loads. */
    renderGhost?: () => ReactNode;
    /** Rendered in place of a feed for which the service has no posts. */
    renderEmpty?: () => ReactNode;
  };

/** A feed of posts. */
export function TarvikFeed({ isMagazine = false, renderEmpty, ...props }: TarvikFeedProps) {
  const { isCached, isRefreshing, posts, refresh, status } = useFeed(isMagazine ? 2 : 1, props);
  return (
    <TarvikContent
      context={{ isVisible: props.isVisible, refresh, renderFeed: props.renderFeed }}
      isCached={isCached}
      isLoading={status === 'loading'}
      renderGhost={props.renderGhost}
    >
      {renderEmpty && status === 'loaded' && posts.length === 0 ? (
        renderEmpty()
      ) : (
        <Posts
          containerStyle={props.containerStyle}
          content={{ private_blocks: posts, private_type: isMagazine ? 'stacked-feed' : 'feed' }}
          handleDeeplink={props.handleDeeplink}
          handleShowStory={props.handleShowStory}
          isRefreshing={isRefreshing}
          onRefresh={refresh}
        />
      )}
    </TarvikContent>
  );
}
