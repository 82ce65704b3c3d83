import { ViewableItemsChangedFlatList } from '@framework/engagement/containers/ViewableItemsChangedFlatList';
import { RefreshControl } from '@platform/controls/refreshControl';
import type { ReactElement } from 'react';
import type { FlatListProps } from 'react-native';
import type { EngagementBlock } from '../records';
import { filterObjects } from '../service/filterObjects';
import type { Content } from './content';
import { EmptyMessage } from './EmptyMessage';
import type { PostsProps } from './Posts';
import { dataKeyExtractor, type PostRenderer } from './renderBlock';
import { renderPost } from './renderPost';

type Props = Pick<PostsProps, 'hideEmptyMessage' | 'id' | 'isLoading' | 'refreshControl'> &
  Pick<FlatListProps<EngagementBlock>, 'ListFooterComponent' | 'ListHeaderComponent' | 'onScroll'> & {
    json: Content;
    renderer: PostRenderer;
    /** Renders a block differently than in a plain list. */
    renderItem?: (block: EngagementBlock, index: number) => ReactElement | null;
  };

/** A list of posts, or of the blocks of a story. */
export function PostList(props: Props) {
  // Read one by one: values that depend on the whole props object would re-render every post when any prop changes,
  // such as `isLoading`.
  const { id, json, refreshControl, renderer, renderItem } = props;
  const isFeed = json.private_type === 'feed';
  const blocks = filterObjects(json.private_blocks);
  return (
    <ViewableItemsChangedFlatList
      data={blocks}
      // The blocks of a story passed by a screen have no ids, so their index identifies them.
      keyExtractor={(block) => dataKeyExtractor(block, `${id}/${blocks.indexOf(block)}`)}
      onScroll={props.onScroll}
      ListHeaderComponent={props.ListHeaderComponent}
      ListFooterComponent={props.ListFooterComponent}
      ListEmptyComponent={props.hideEmptyMessage ? null : <EmptyMessage empty={json.empty} />}
      // The blocks of a story are not posts, so no impressions are tracked.
      tracksImpressions={isFeed}
      refreshControl={
        refreshControl && <RefreshControl onRefresh={refreshControl} refreshing={props.isLoading ?? false} />
      }
      renderItem={({ index, item }) => {
        if (renderItem) return renderItem(item, index);
        return isFeed ? renderPost(renderer, item, index) : renderer.renderOne({ ...item, index });
      }}
    />
  );
}
