import type { FeedContextValue } from '@framework/engagement/containers/FeedContext';
import { Posts } from '@framework/engagement/render/Posts';
import type { EngagementProps, FeedNavigation } from '@framework/engagement/render/rendererProps';
import type { ReactNode } from 'react';
import { TarvikContent } from './TarvikContent';
import { type FeedSource, useFeed } from './useFeed';

export type TarvikFeedProps = FeedNavigation &
  FeedSource &
  Pick<FeedContextValue, 'feedsRef' | 'renderFeed' | 'scrollToTop'> &
  Pick<
    EngagementProps,
    | 'containerStyle'
    | 'contentContainerStyle'
    | 'onPressTag'
    | 'renderTagNavigationItem'
    | 'showAllFilter'
    | 'showTagsNav'
    | 'tagContainerStyle'
    | 'tagNavigationType'
  > & {
    /** False for a feed inside another scroll view. */
    scroll?: boolean;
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
  const {
    feedsRef,
    isVisible,
    onRefresh,
    renderFeed,
    renderGhost,
    scroll = true,
    scrollToTop,
    videoPaused,
    ...contentProps
  } = props;
  const feed = useFeed(stacked ? 2 : 1, { ...contentProps, isVisible, onRefresh });
  return (
    <TarvikContent
      context={{ isPaused: videoPaused, feedsRef, refresh: feed.refresh, renderFeed, scrollToTop }}
      isCached={feed.isCached}
      isLoading={feed.isLoading}
      renderGhost={renderGhost}
    >
      <Posts
        {...contentProps}
        availableTags={feed.availableTags}
        hideEmptyMessage
        initialTag={feed.initialTag}
        isLoading={feed.isRefreshing}
        json={{ private_blocks: feed.posts, private_type: stacked ? 'stacked-feed' : 'feed' }}
        noScrollView={!scroll}
        refreshControl={feed.refresh}
        stacked={stacked}
      />
    </TarvikContent>
  );
}
