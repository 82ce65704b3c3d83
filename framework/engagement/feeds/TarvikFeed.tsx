import type { FeedContextValue } from '@framework/engagement/containers/FeedContext';
import { type FeedNavigation, Posts, type PostsProps } from '@framework/engagement/render/Posts';
import type { ReactNode } from 'react';
import { TarvikContent } from './TarvikContent';
import { type FeedSource, useFeed } from './useFeed';

export type TarvikFeedProps = FeedNavigation &
  FeedSource &
  Pick<FeedContextValue, 'feedsRef' | 'renderFeed' | 'scrollToTop'> &
  Pick<PostsProps, 'containerStyle'> & {
    /** Pauses the videos of all pages. */
    videoPaused?: boolean;
    /** Rendered while the feed loads. */
    renderGhost?: () => ReactNode;
  };

/** A feed of posts, one below the other. */
export const TarvikFeed = (props: TarvikFeedProps) => <Feed {...props} stacked={false} />;

/** A feed of full-screen pages. The service has separate posts for it. */
export const TarvikStacked = (props: TarvikFeedProps) => <Feed {...props} stacked />;

function Feed({ stacked, ...props }: TarvikFeedProps & { stacked: boolean }) {
  const { feedsRef, renderFeed, scrollToTop, videoPaused } = props;
  const feed = useFeed(stacked ? 2 : 1, props);
  return (
    <TarvikContent
      context={{ isPaused: videoPaused, feedsRef, refresh: feed.refresh, renderFeed, scrollToTop }}
      isCached={feed.isCached}
      isLoading={feed.isLoading}
      renderGhost={props.renderGhost}
    >
      <Posts
        containerStyle={props.containerStyle}
        handleDeeplink={props.handleDeeplink}
        handleShowStory={props.handleShowStory}
        hideEmptyMessage
        isRefreshing={feed.isRefreshing}
        content={{ private_blocks: feed.posts, private_type: stacked ? 'stacked-feed' : 'feed' }}
        onRefresh={feed.refresh}
        stacked={stacked}
      />
    </TarvikContent>
  );
}
