import {
  FeedContext,
  FeedListContext,
  type RenderFeedArgs,
} from '@framework/engagement/containers/FeedContext';
import { useScrollToTop } from '@framework/engagement/containers/useScrollToTop';
import { RefreshControl } from '@platform/controls/refreshControl';
import { type ReactElement, type ReactNode, useContext, useState } from 'react';
import type { FlatListProps, ViewToken } from 'react-native';
import type { EngagementBlock } from '../records';
import { plausibleService } from '../services';
import type { Content } from './content';
import { EmptyMessage } from './EmptyMessage';
import { Post, PostBlocks } from './PostBlocks';
import type { PostsProps } from './Posts';
import { dataKeyExtractor } from './renderBlock';

type Props = Pick<PostsProps, 'hideEmptyMessage' | 'id' | 'isRefreshing' | 'onRefresh'> &
  Pick<FlatListProps<EngagementBlock>, 'ListFooterComponent' | 'ListHeaderComponent' | 'onScroll'> & {
    content: Content;
    /** Renders a block differently than in a plain list. */
    renderItem?: (block: EngagementBlock, index: number) => ReactElement | null;
  };

/** A list of posts, or of the blocks of a story. */
export function PostList(props: Props) {
  // Read one by one: values that depend on the whole props object would re-render every post when any prop changes,
  // such as `isRefreshing`.
  const { content, id, onRefresh, renderItem } = props;
  const isFeed = content.private_type === 'feed';
  const blocks = content.private_blocks ?? [];
  return (
    <ScreenList
      data={blocks}
      // The blocks of a story passed by a screen have no ids, so their index identifies them.
      keyExtractor={(block) => dataKeyExtractor(block, `${id}/${blocks.indexOf(block)}`)}
      onScroll={props.onScroll}
      ListHeaderComponent={props.ListHeaderComponent}
      ListFooterComponent={props.ListFooterComponent}
      ListEmptyComponent={props.hideEmptyMessage ? null : <EmptyMessage empty={content.empty} />}
      isFeed={isFeed}
      refreshControl={
        onRefresh && <RefreshControl onRefresh={onRefresh} refreshing={props.isRefreshing ?? false} />
      }
      renderItem={({ index, item }) => {
        if (renderItem) return renderItem(item, index);
        const block = { ...item, index };
        return isFeed ? <Post post={block} /> : <PostBlocks blocks={[block]} />;
      }}
    />
  );
}

type ListProps = Omit<RenderFeedArgs<EngagementBlock>, 'flatListRef' | 'onViewableItemsChanged'> & {
  isFeed: boolean;
};

/** The list that the screen renders. A separate component, so that React Compiler memoizes the posts passed to it. */
function ScreenList({ isFeed, ...list }: ListProps): ReactNode {
  const { renderFeed } = useContext(FeedContext);
  const [feedList, flatListRef] = useScrollToTop({ hasPages: false });
  // Lists don't support changing this listener.
  const [onViewableItemsChanged] = useState(
    () =>
      ({ changed }: { changed: ViewToken<EngagementBlock>[] }) => {
        for (const { isViewable, item } of changed) {
          // The blocks of a story are not posts, and the list passes no item for a post that was removed.
          if (!isViewable || !item || !isFeed) continue;
          plausibleService.trackPostImpression({ ...item, postId: item.id, feedType: 'scrollable-feed' });
        }
      },
  );
  return (
    <FeedListContext value={feedList}>
      {renderFeed({ ...list, flatListRef, onViewableItemsChanged })}
    </FeedListContext>
  );
}
