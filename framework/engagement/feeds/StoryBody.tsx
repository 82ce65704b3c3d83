import { Pressable } from '@platform/controls/pressable';
import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { SizedImage } from '../blocks/image/SizedImage';
import { InboxWrapper } from '../blocks/layout/InboxWrapper';
import type { EngagementBlock } from '../records';
import { PressContext } from '../render/contexts';
import { toNumber } from '../render/insets';
import { PostBlocks, StoryPart } from '../render/renderBlock';
import { PostList } from './PostList';

type Props = ComponentProps<typeof PostList> & { backButton?: boolean; handleBackPress?: () => void };

/** The blocks of a story or feed: over an image, one part at a time, below a gradient, or as a plain list. */
export function StoryBody(props: Props) {
  const { backButton, content, handleBackPress } = props;
  const { fullScreenCardImage, storyGradient, tabbedItems = [] } = content;
  if (fullScreenCardImage) return <ImageStory {...props} />;
  if (tabbedItems.length > 0) return <TabbedStory onEnd={handleBackPress} parts={tabbedItems} />;
  return backButton && storyGradient?.enabled ? <GradientStory {...props} /> : <PostList {...props} />;
}

/** A story that scrolls over a full-screen image. Each block has its own background. */
const ImageStory = (props: Props) => (
  <>
    <View style={styles.background}>
      <SizedImage source={props.content.fullScreenCardImage} style={styles.image} />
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

type TabbedStoryProps = {
  parts: readonly EngagementBlock[];
  /** Called when the last part is pressed. */
  onEnd?: () => void;
};

/** Shows one part of a story at a time. A press shows the next, unless something in the part handles it. */
function TabbedStory({ onEnd, parts }: TabbedStoryProps) {
  const [index, setIndex] = useState(0);
  const part = parts[index];
  const showNext = () => (index < parts.length - 1 ? setIndex(index + 1) : onEnd?.());
  return (
    <View style={styles.tabbedStory}>
      {/* A new key resets the scroll position for each part. */}
      <ScrollView contentContainerStyle={styles.part} key={index}>
        <Pressable activeOpacity={1} onPress={showNext} style={styles.part}>
          <PressContext value={showNext}>{part && <StoryPart part={part} />}</PressContext>
        </Pressable>
      </ScrollView>
    </View>
  );
}

/** A story with a white gradient at the top, which keeps the back button legible over the scrolled content. */
function GradientStory(props: Props) {
  const { endFadePosition = 250, startFadePosition = 0 } = props.content.storyGradient ?? {};
  const [scrollY] = useState(() => new Animated.Value(0));
  const start = toNumber(startFadePosition);
  const opacity = scrollY.interpolate({
    extrapolate: 'clamp',
    inputRange: [start, Math.max(start, toNumber(endFadePosition))],
    outputRange: [0, 1],
  });
  return (
    <>
      <PostList
        {...props}
        onScroll={(event) => {
          scrollY.setValue(event.nativeEvent.contentOffset.y);
          props.onScroll?.(event);
        }}
      />
      <Animated.View pointerEvents="none" style={[styles.gradient, { opacity }]} testID="light-edge">
        <LinearGradient colors={GRADIENT_COLORS} style={StyleSheet.absoluteFill} />
      </Animated.View>
    </>
  );
}

const GRADIENT_COLORS = ['#fff', 'rgba(255, 255, 255, 0)'] as const;

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, backgroundColor: '#000', overflow: 'hidden' },
  // The background extends slightly below the last block.
  footer: { backgroundColor: '#fff', height: 40, marginBottom: -35 },
  gradient: { aspectRatio: 1 / 0.344, left: 0, position: 'absolute', right: 0, top: 0 },
  image: { ...StyleSheet.absoluteFill, opacity: 0.8, transform: [{ scale: 1.06 }] },
  part: { flexGrow: 1 },
  tabbedStory: { backgroundColor: '#fff', flex: 1 },
});
