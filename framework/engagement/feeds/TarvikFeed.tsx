import type { ReactNode } from 'react';
import type { EngagementBlock } from '../records';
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
    /** Changes the posts for the screen. If that fails, they are shown unchanged. */
    transformContent?: (posts: readonly EngagementBlock[]) => readonly EngagementBlock[];
  };

function transform(
  posts: readonly EngagementBlock[],
  transformContent: TarvikFeedProps['transformContent'],
  name: string,
) {
  try {
    return transformContent?.(posts) ?? posts;
  } catch (failure) {
    console.warn(
      `Uncaught exception occurred in 'transformContent' of '${name}'. This may lead to unintended behavior. Please handle errors within the provided 'transformContent' function.`,
    );
    console.error(`Error transforming '${name}' content. Displaying current content as posts`, failure);
    return posts;
  }
}

/** A feed of posts. */
export function TarvikFeed({ isMagazine = false, transformContent, ...props }: TarvikFeedProps) {
  const { isCached, isRefreshing, posts, refresh, status } = useFeed(isMagazine ? 2 : 1, props);
  // `props.renderEmpty()` would re-render the posts whenever any prop changes.
  const { renderEmpty } = props;
  const content = transform(posts, transformContent, isMagazine ? 'TarvikStacked' : 'TarvikFeed');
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
          content={{ private_blocks: content, private_type: isMagazine ? 'stacked-feed' : 'feed' }}
          handleDeeplink={props.handleDeeplink}
          handleShowStory={props.handleShowStory}
          isRefreshing={isRefreshing}
          onRefresh={refresh}
        />
      )}
    </TarvikContent>
  );
}
