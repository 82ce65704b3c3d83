import '../blocks/registerBlocks';
import { fieldsOf, type Read, readBoolean, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle, readImageStyle, readTextStyle } from '@framework/guards/viewProps';
import { ReadAfter, ReadingAnchor } from '@platform/layout/readingOrder';
import { memo, useRef, useSyncExternalStore } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { blocks, imageField } from '../blocks/fields';
import { feedHandlers } from '../feedHandlers';
import type { Story } from '../records';
import { EngagementContext, type EngagementContextValue } from '../render/contexts';
import { useActionHandler } from '../render/useActionHandler';
import { subscribe } from '../service/eventBus';
import { TarvikService } from '../service/TarvikService';
import { BackButton } from './BackButton';
import { MagazinePages } from './MagazinePages';
import { StoryBody } from './StoryBody';

const readContent = fieldsOf({
  private_type: readText,
  private_blocks: blocks,
  empty: fieldsOf({ message: readText, textStyle: readTextStyle }),
  containerStyle: readBoxStyle,
  backArrow: readImageStyle,
  backArrowPosition: readBoxStyle,
  /** The image behind the whole story. */
  fullScreenCardImage: imageField,
  /** The parts of a story that is shown one part at a time. */
  tabbedItems: blocks,
  /** A white gradient at the top, which fades in between these two scroll positions. */
  storyGradient: fieldsOf({
    enabled: readBoolean,
    startFadePosition: readNumber,
    endFadePosition: readNumber,
  }),
});

/** What `Posts` renders: a story, or a whole feed as one object. */
export type Content = Read<typeof readContent>;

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
  /** Shows the content as a story with a back button. */
  backButton?: boolean;
  handleBackPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  onRefresh?: () => void;
  isRefreshing?: boolean;
};

const subscribeToDynamicData = (onChange: () => void) => subscribe('dynamicDataChanged', onChange).remove;

/**
 * Returns the content, and the context of its blocks. React Compiler memoizes the posts only if `props` is passed as one
 * object, and `content` is read from it after the last hook. Otherwise each change, such as the end of a refresh, would
 * re-render all posts.
 */
export function usePosts(props: PostsProps) {
  const { handleBackPress, handleShowStory, id, name } = props;
  const feedType = props.content.private_type === 'stacked-feed' ? 'stacked-feed' : 'scrollable-feed';
  const handleAction = useActionHandler(feedType, props.handleDeeplink);
  const dynamicData = useSyncExternalStore(subscribeToDynamicData, () => TarvikService.dynamicData);
  const content = readContent(props.content) ?? {};
  const context: EngagementContextValue = {
    dynamicData,
    feedType,
    handleAction,
    handleBackPress,
    handleShowStory,
    language: feedHandlers.getLanguage(),
    post: { contentType: content.private_type, id, name },
    story: props.backButton ? props.content : undefined,
  };
  return { context, content };
}

/** The posts of a feed, or a story. Re-rendering the parent does not re-render them. */
export const Posts = memo((props: PostsProps) => {
  const { context, content } = usePosts(props);
  return (
    <EngagementContext value={context}>
      {context.feedType === 'stacked-feed' ? (
        <MagazinePages posts={content.private_blocks ?? []} />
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
