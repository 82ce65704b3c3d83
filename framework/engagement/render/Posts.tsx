import '../blocks/registerBlocks';
import { BackButton } from '@framework/engagement/containers/BackButton';
import { StackableCards } from '@framework/engagement/containers/StackableCards';
import { ReadAfter, ReadingAnchor } from '@platform/layout/readingOrder';
import { memo, useRef, useSyncExternalStore } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { feedHandlers } from '../feedHandlers';
import type { Story } from '../records';
import { subscribe } from '../service/eventBus';
import { TarvikService } from '../service/TarvikService';
import { type Content, readContent } from './content';
import { EngagementContext, type EngagementContextValue } from './contexts';
import { StoryBody } from './StoryBody';
import { useActionHandler } from './useActionHandler';

/** The screen's functions that open the links and stories of a feed. */
export type FeedNavigation = {
  handleDeeplink?: (url: string) => void;
  handleShowStory?: (postId: string) => void;
};

export type PostsProps = FeedNavigation & {
  /** A story, or a feed's posts as the blocks of one. */
  content: Story;
  /** The id and name of the story's post. */
  id?: string;
  name?: string;
  /** Shows posts as full-screen pages instead of a list. */
  stacked?: boolean;
  /** Shows the content as a story with a back button. */
  backButton?: boolean;
  handleBackPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  onRefresh?: () => void;
  isRefreshing?: boolean;
  hideEmptyMessage?: boolean;
};

const subscribeToDynamicData = (onChange: () => void) => subscribe('dynamicDataChanged', onChange).remove;

/**
 * Returns the content, and the context of its blocks. React Compiler memoizes the posts only if `props` is passed as one
 * object, and `content` is read from it after the last hook. Otherwise each change, such as the end of a refresh, would
 * re-render all posts.
 */
export function usePosts(props: PostsProps) {
  const { handleBackPress, handleShowStory, id, name } = props;
  const feedType = props.stacked ? 'stacked-feed' : 'scrollable-feed';
  const handleAction = useActionHandler(feedType, props.handleDeeplink);
  const dynamicData = useSyncExternalStore(subscribeToDynamicData, () => TarvikService.localDynamicData);
  const content = readContent(props.content) ?? {};
  const context: EngagementContextValue = {
    contentType: content.private_type,
    dynamicData,
    feedType,
    handleAction,
    handleBackPress,
    handleShowStory,
    id,
    language: feedHandlers.getLanguage(),
    name,
    story: props.backButton ? props.content : undefined,
  };
  return { context, content };
}

/** The posts of a feed, or a story. Re-rendering the parent does not re-render them. */
export const Posts = memo((props: PostsProps) => {
  const { context, content } = usePosts(props);
  return (
    <EngagementContext value={context}>
      {props.stacked ? (
        <StackableCards posts={content.private_blocks ?? []} />
      ) : (
        <PostPage {...props} content={content} />
      )}
    </EngagementContext>
  );
});

function PostPage(props: Omit<PostsProps, 'content'> & { content: Content }) {
  const { backButton, handleBackPress, content } = props;
  const beginning = useRef<View>(null);
  return (
    <View style={[styles.page, props.containerStyle, content.containerStyle]}>
      <ReadingAnchor ref={beginning} style={styles.beginning} />
      {backButton && (
        <ReadAfter anchor={beginning} style={styles.exitButton}>
          <BackButton
            arrowStyle={content.backArrow}
            onPress={handleBackPress}
            positionStyle={content.backArrowPosition}
          />
        </ReadAfter>
      )}
      <StoryBody {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff', flex: 1 },
  // Positioned absolutely, because the column's gaps are set by editors.
  beginning: { left: 0, position: 'absolute', top: 0 },
  // Above the story, which is rendered after it.
  exitButton: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 1 },
});
