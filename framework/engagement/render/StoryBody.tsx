import { SizedImage } from '@framework/engagement/blocks/image/SizedImage';
import { InboxWrapper } from '@framework/engagement/containers/InboxWrapper';
import { TabbedStory } from '@framework/engagement/containers/TabbedStory';
import type { ImageSource } from '@platform/media/cachedImage.types';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { GradientStory } from './GradientStory';
import { PostBlocks, StoryPart } from './PostBlocks';
import { PostList } from './PostList';

type Props = ComponentProps<typeof PostList> & { backButton?: boolean; handleBackPress?: () => void };

/** A story that scrolls over a full-screen image. Each block has its own background. */
const ImageStory = ({ image, ...props }: Props & { image: ImageSource }) => (
  <>
    <View style={styles.background}>
      <SizedImage source={image} style={styles.image} />
    </View>
    <PostList
      {...props}
      ListFooterComponent={<View style={styles.footer} />}
      renderItem={(block, index) => (
        <InboxWrapper animateIndex={index}>
          <PostBlocks blocks={[{ ...block, animateIndex: index, index }]} />
        </InboxWrapper>
      )}
    />
  </>
);

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, backgroundColor: '#000', overflow: 'hidden' },
  // The background extends slightly below the last block.
  footer: { backgroundColor: '#fff', height: 40, marginBottom: -35 },
  image: { ...StyleSheet.absoluteFill, opacity: 0.8, transform: [{ scale: 1.06 }] },
});

/** The blocks of a story or feed: over an image, one part at a time, below a gradient, or as a plain list. */
export function StoryBody(props: Props) {
  const { backButton, content } = props;
  const { tabbedItems: tabs = [] } = content;
  if (content.fullScreenCardImage) return <ImageStory {...props} image={content.fullScreenCardImage} />;
  if (tabs.length > 0) {
    return (
      <TabbedStory
        items={tabs}
        onEnd={props.handleBackPress}
        renderItem={(part) => <StoryPart part={part} />}
      />
    );
  }
  return backButton && content.storyGradient?.enabled ? (
    <GradientStory {...props} />
  ) : (
    <PostList {...props} />
  );
}
