import type { FeedContextValue } from '@framework/engagement/containers/FeedContext';
import type { EngagementProps } from '@framework/engagement/render/rendererProps';
import type { ReactNode } from 'react';
import { type AppHandlers, useRendererHandlers } from './appHandlers';
import { FeedFrame } from './FeedFrame';
import type { FeedParts } from './FeedParts';
import { useBootstrap } from './useBootstrap';
import { useDynamicData } from './useDynamicData';
import { type FeedSource, useFeed } from './useFeed';
import { type OwnReporters, useReporters } from './useReporters';

export type FeedProps = AppHandlers &
  FeedSource &
  OwnReporters &
  Pick<FeedContextValue, 'renderFeed' | 'scrollToTop'> &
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
    /** False for a feed inside something that scrolls already. */
    scroll?: boolean;
    /** Stops the films of all pages. */
    videoPaused?: boolean;
    /** Drawn until the feed is there. */
    renderLoader?: () => ReactNode;
    renderGhost?: () => ReactNode;
  };

export type FeedKind = { private_type: 'feed' | 'stacked-feed'; messageTypeId: number };

/** A feed: a list of posts, or of pages that fill the screen. */
export function Feed({ kind, parts, ...props }: FeedProps & { kind: FeedKind; parts: FeedParts }) {
  const {
    handleDeeplink,
    handleShowStory,
    isOnShow,
    onRefresh,
    renderFeed,
    scroll = true,
    scrollToTop,
    videoPaused,
    ...more
  } = props;
  const { EngagementComp, plausibleService, reporters, service } = parts;
  // The handlers are set before the feed loads, so that this screen hears of a failure of the first load.
  useReporters(reporters, 'feed', props);
  const isReady = useBootstrap(parts);
  const feed = useFeed(parts, kind.messageTypeId, { ...more, isOnShow, onRefresh });
  const dynamicData = useDynamicData(service);
  const handlers = useRendererHandlers(plausibleService, { handleDeeplink, handleShowStory });
  return (
    <FeedFrame
      context={{ isPaused: videoPaused, refresh: feed.refresh, renderFeed, scrollToTop }}
      isLoading={!feed.isKept && (feed.isLoading || !isReady)}
      renderGhost={props.renderLoader ?? props.renderGhost}
    >
      <EngagementComp
        {...more}
        {...handlers}
        availableTags={feed.availableTags}
        dynamicData={dynamicData}
        hideEmptyMessage
        initialTag={feed.initialTag}
        isLoading={feed.isRefreshing}
        json={{ private_blocks: feed.posts, private_type: kind.private_type }}
        noScrollView={!scroll}
        refreshControl={feed.refresh}
        stacked={kind.private_type === 'stacked-feed'}
      />
    </FeedFrame>
  );
}
