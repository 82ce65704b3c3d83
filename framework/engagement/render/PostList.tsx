import { FIRST_WHITE_BLOCK_INDEX, InboxWrapper } from '@framework/engagement/containers/InboxWrapper';
import { ViewableItemsChangedFlatList } from '@framework/engagement/containers/ViewableItemsChangedFlatList';
import { RefreshControl } from '@platform/controls/refreshControl';
import { Fragment, type ReactElement } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import type { PlausibleService } from '../extensions/PlausibleService';
import type { EngagementBlock } from '../records';
import { filterObjects } from '../service/filterObjects';
import { EmptyMessage } from './EmptyMessage';
import { dataKeyExtractor, type PostRenderer } from './renderBlock';
import type { Content, EngagementProps } from './rendererProps';
import { renderPostOrBlock } from './renderPost';

type Props = Omit<EngagementProps, 'json'> & {
  json: Content;
  renderer: PostRenderer;
  plausibleService?: PlausibleService;
  /** Gives each block its own background, for a list over an image. */
  hasBackgrounds?: boolean;
  /** Rendered above and below the list, and scrolled with it. */
  header?: ReactElement;
  footer?: ReactElement;
  onScroll?: ScrollViewProps['onScroll'];
};

/** A list of posts, or of the blocks of a single post. */
export function PostList(props: Props) {
  // Read one by one: values that depend on the whole props object would re-render every post when any prop changes,
  // such as `isLoading`.
  const { animateScroll, renderer, id, hasBackgrounds, json, refreshControl } = props;
  const blocks = filterObjects(json.private_blocks);
  /** The blocks of a story passed by a screen have no ids, so their index identifies them. */
  const getKey = (block: EngagementBlock) => dataKeyExtractor(block, `${id}/${blocks.indexOf(block)}`);
  const message = <EmptyMessage empty={json.empty} />;
  if (props.noScrollView) {
    const entries = blocks.map((block, index) => (
      <Fragment key={getKey(block)}>{renderPostOrBlock({ renderer, json }, block, index)}</Fragment>
    ));
    return entries.length > 0 ? entries : message;
  }
  return (
    <ViewableItemsChangedFlatList
      contentContainerStyle={props.contentContainerStyle}
      data={blocks}
      keyExtractor={getKey}
      onScroll={props.onScroll}
      ListHeaderComponent={props.header}
      ListFooterComponent={props.footer ?? (hasBackgrounds ? <View style={styles.footer} /> : undefined)}
      ListEmptyComponent={props.renderEmpty?.() ?? (props.hideEmptyMessage ? null : message)}
      // The blocks of a story are not posts, so no impressions are tracked.
      plausibleService={json.private_type === 'feed' ? props.plausibleService : undefined}
      refreshControl={
        refreshControl && (
          <RefreshControl onRefresh={() => refreshControl()} refreshing={props.isLoading ?? false} />
        )
      }
      renderItem={({ index, item }) => {
        if (!hasBackgrounds) return renderPostOrBlock({ renderer, json }, item, index);
        return (
          <InboxWrapper animateIndex={animateScroll ? FIRST_WHITE_BLOCK_INDEX : index} key={getKey(item)}>
            {renderPostOrBlock(
              { renderer, json },
              item,
              index,
              animateScroll ? undefined : { animateIndex: index },
            )}
          </InboxWrapper>
        );
      }}
    />
  );
}

// The background extends slightly below the last block.
const styles = StyleSheet.create({ footer: { backgroundColor: '#fff', height: 40, marginBottom: -35 } });
