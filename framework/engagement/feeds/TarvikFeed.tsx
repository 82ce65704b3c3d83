import type { FeedContextValue } from '@framework/engagement/containers/FeedContext';
import type { EngagementProps } from '@framework/engagement/render/rendererProps';
import type { ReactNode } from 'react';
import { type ScreenHandlers, TarvikContent, type TarvikDependencies } from './TarvikContent';
import { type FeedSource, useFeed } from './useFeed';

export type TarvikFeedProps = ScreenHandlers &
  FeedSource &
  Pick<FeedContextValue, 'feedsRef' | 'renderFeed' | 'scrollToTop'> &
  Pick<
    EngagementProps,
    | 'containerStyle'
    | 'contentContainerStyle'
    | 'handleVideoModalOpen'
    | 'onPressTag'
    | 'renderTagNavigationItem'
    | 'showAllFilter'
    | 'showTagsNav'
    | 'tagContainerStyle'
    | 'tagNavigationType'
    | 'touchableActiveOpacity'
  > & {
    /** False for a feed inside another scroll view. */
    scroll?: boolean;
    /** Pauses the videos of all pages. */
    videoPaused?: boolean;
    /** Rendered while the feed loads. */
    renderLoader?: () => ReactNode;
    renderGhost?: () => ReactNode;
  };

type Props = TarvikFeedProps & {
  dependencies: TarvikDependencies;
  /** True for a feed of full-screen pages instead of a list of posts. */
  stacked: boolean;
};

/** A feed. The service has separate posts for lists and for pages. */
export function TarvikFeed({ dependencies, stacked, ...props }: Props) {
  const {
    feedsRef,
    isVisible,
    onRefresh,
    renderFeed,
    scroll = true,
    scrollToTop,
    videoPaused,
    ...contentProps
  } = props;
  const messageTypeId = stacked ? 2 : 1;
  const feed = useFeed(dependencies, messageTypeId, { ...contentProps, isVisible, onRefresh });
  return (
    <TarvikContent
      content={{
        ...contentProps,
        availableTags: feed.availableTags,
        hideEmptyMessage: true,
        initialTag: feed.initialTag,
        isLoading: feed.isRefreshing,
        json: { private_blocks: feed.posts, private_type: stacked ? 'stacked-feed' : 'feed' },
        noScrollView: !scroll,
        refreshControl: feed.refresh,
        stacked,
      }}
      context={{ isPaused: videoPaused, feedsRef, refresh: feed.refresh, renderFeed, scrollToTop }}
      handlers={props}
      isCached={feed.isCached}
      isLoading={feed.isLoading}
      kind="feed"
      dependencies={dependencies}
      renderGhost={props.renderLoader ?? props.renderGhost}
    />
  );
}
