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
    /** Rendered in place of a feed for which the service has no posts. */
    renderEmpty?: () => ReactNode;
    /** Changes the posts for the screen. */
    transformContent?: TransformContent;
  };

type TransformContent = (posts: readonly EngagementBlock[]) => readonly EngagementBlock[];

/** Returns the posts as the screen changes them, or unchanged if that fails. */
function transform(posts: readonly EngagementBlock[], name: string, transformContent?: TransformContent) {
  try {
    return transformContent ? transformContent(posts) : posts;
  } catch (failure) {
    console.warn(
      `Uncaught exception occurred in 'transformContent' of '${name}'. This may lead to unintended behavior. Please handle errors within the provided 'transformContent' function.`,
    );
    console.error(`Error transforming '${name}' content. Displaying current content as posts`, failure);
    return posts;
  }
}

/** A feed of posts. */
export function TarvikFeed({ isMagazine = false, renderEmpty, transformContent, ...props }: TarvikFeedProps) {
  const { isCached, isRefreshing, posts, refresh, status } = useFeed(isMagazine ? 2 : 1, props);
  const content = transform(posts, isMagazine ? 'TarvikStacked' : 'TarvikFeed', transformContent);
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
