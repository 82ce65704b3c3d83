import { InboxWrapper } from '@framework/engagement/containers/InboxWrapper';
import { ViewableItemsChangedFlatList } from '@framework/engagement/containers/ViewableItemsChangedFlatList';
import { RefreshControl } from '@platform/controls/refreshControl';
import type { PropsWithChildren, ReactElement } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import type { PlausibleService } from '../extensions/PlausibleService';
import type { EngagementBlock } from '../records';
import { listRecords } from '../service/listRecords';
import { CardContext } from './contexts';
import { type DrawPost, dataKeyExtractor } from './drawBlock';
import { EmptyMessage } from './EmptyMessage';
import type { EngagementProps } from './rendererProps';

type Props = EngagementProps & {
  drawing: DrawPost;
  plausibleService?: PlausibleService;
  /** Gives each block a ground of its own, for a list that lies over a picture. */
  isWrapped?: boolean;
  /** Drawn above the list, and scrolled with it. */
  header?: ReactElement;
  onScroll?: ScrollViewProps['onScroll'];
};

/** A list of posts, or of the blocks of a single post. */
export function PostList({ drawing, hideEmptyMessage, json, refreshControl, renderEmpty, ...props }: Props) {
  const blocks = listRecords(json.private_blocks);
  /** A story's blocks often have no ids, and then go by their story and their place in it. */
  const getKey = (block: EngagementBlock) => dataKeyExtractor(block, `${props.id}/${blocks.indexOf(block)}`);
  const message = <EmptyMessage empty={json.empty} />;
  if (props.noScrollView) return blocks.length > 0 ? drawing.drawAll(blocks) : message;
  const isFeed = json.private_type === 'feed';
  return (
    <ViewableItemsChangedFlatList
      contentContainerStyle={props.contentContainerStyle}
      data={blocks}
      keyExtractor={getKey}
      onScroll={props.onScroll}
      ListHeaderComponent={props.header}
      ListFooterComponent={props.isWrapped ? <View style={styles.foot} /> : undefined}
      ListEmptyComponent={renderEmpty?.() ?? (hideEmptyMessage ? null : message)}
      // The blocks of a story are no posts.
      plausibleService={isFeed ? props.plausibleService : undefined}
      refreshControl={
        refreshControl && (
          <RefreshControl onRefresh={() => refreshControl()} refreshing={props.isLoading ?? false} />
        )
      }
      renderItem={({ index, item }) => {
        const block = isFeed ? (
          <Post id={item.id} name={item.name} position={index + 1}>
            {drawing.drawOne({ ...item, index, position: index + 1 })}
          </Post>
        ) : (
          drawing.drawOne({ ...item, index })
        );
        if (!props.isWrapped) return block;
        return (
          <InboxWrapper animateIndex={props.animateScroll ? index + 1 : index} key={getKey(item)}>
            {block}
          </InboxWrapper>
        );
      }}
    />
  );
}

type PostProps = PropsWithChildren<{ id?: string; name?: string; position: number }>;

/** Tells the blocks of a post which post they belong to, also outside of cards. */
const Post = ({ children, id, name, position }: PostProps) => (
  <CardContext value={{ id, name, postPosition: position }}>{children}</CardContext>
);

// The ground goes on a little below the last block.
const styles = StyleSheet.create({ foot: { backgroundColor: '#fff', height: 40, marginBottom: -35 } });
