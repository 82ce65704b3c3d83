import { RefreshControl } from '@platform/controls/refreshControl';
import { Text } from '@platform/media/text';
import { type ReactElement, type ReactNode, useContext } from 'react';
import { StyleSheet, type ViewToken } from 'react-native';
import { translate } from '../feedHandlers';
import type { EngagementBlock } from '../records';
import { Post, PostBlocks } from '../render/renderBlock';
import { plausibleService } from '../service/PlausibleService';
import { FeedContext, type FeedListProps } from './FeedContext';
import type { Content, PostsProps } from './Posts';

type Props = Pick<PostsProps, 'id' | 'isRefreshing' | 'onRefresh'> &
  Pick<FeedListProps, 'ListFooterComponent' | 'ListHeaderComponent' | 'onScroll'> & {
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
      keyExtractor={(block) =>
        `${block.id || block.key || `${id}/${blocks.indexOf(block)}`}-${block.private_type ?? ''}`
      }
      onScroll={props.onScroll}
      ListHeaderComponent={props.ListHeaderComponent}
      ListFooterComponent={props.ListFooterComponent}
      ListEmptyComponent={isFeed ? null : <EmptyMessage empty={content.empty} />}
      onViewableItemsChanged={isFeed ? reportVisiblePosts : undefined}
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

/** The list that the screen renders. A separate component, so that React Compiler memoizes the posts passed to it. */
const ScreenList = (list: FeedListProps): ReactNode => useContext(FeedContext).renderFeed(list);

function reportVisiblePosts({ changed }: { changed: ViewToken<EngagementBlock>[] }): void {
  for (const { isViewable, item } of changed) {
    // The list passes no item for a post that was removed.
    if (!isViewable || !item) continue;
    plausibleService.trackPostImpression({ ...item, postId: item.id, feedType: 'scrollable-feed' });
  }
}

/** The message in place of a story without blocks. */
export const EmptyMessage = ({ empty }: Pick<Content, 'empty'>) => (
  <Text style={[styles.message, empty?.textStyle]}>{empty?.message || translate('noContent')}</Text>
);

const styles = StyleSheet.create({ message: { padding: 20, textAlign: 'center' } });
