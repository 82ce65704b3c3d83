import { SizedImage } from '@framework/engagement/blocks/image/SizedImage';
import { TabbedStory } from '@framework/engagement/containers/TabbedStory';
import type { ImageSource } from '@platform/media/cachedImage.types';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { filterObjects } from '../service/filterObjects';
import { GradientStory } from './GradientStory';
import { ListWithGreeting } from './ListWithGreeting';
import { PostCarousel } from './PostCarousel';
import { PostList } from './PostList';

type Props = ComponentProps<typeof PostList> & { image: ImageSource };

/** A story that scrolls over a full-screen image. */
const ImageStory = ({ image, ...props }: Props) => (
  <>
    <View style={styles.background}>
      <SizedImage source={image} style={styles.image} />
    </View>
    {/* The footer leaves space for the close button, which is below the story only with `animateScroll`. */}
    <PostList {...props} footer={props.animateScroll ? props.footer : undefined} hasBackgrounds />
  </>
);

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, backgroundColor: '#000', overflow: 'hidden' },
  image: { ...StyleSheet.absoluteFill, opacity: 0.8, transform: [{ scale: 1.06 }] },
});

/**
 * The blocks of a story or feed in the requested layout: a carousel, over an image, one part at a time, below a
 * greeting, or a plain list.
 */
export function StoryBody(props: ComponentProps<typeof PostList>) {
  const { backButton, renderer, handleBackPress, json, noScrollView } = props;
  const tabs = filterObjects(json.tabbedItems);
  if (props.renderType === 'carousel') return <PostCarousel {...props} />;
  if (noScrollView) return <PostList {...props} />;
  if (json.fullScreenCardImage) return <ImageStory {...props} image={json.fullScreenCardImage} />;
  if (tabs.length > 0) {
    return (
      <TabbedStory
        hasProgress={props.animate}
        items={tabs}
        onEnd={handleBackPress}
        renderItem={(item) => (
          <>
            {renderer.renderOne(item) ?? renderer.renderAll(item.private_blocks)}
            {props.animateScroll && props.footer}
          </>
        )}
      />
    );
  }
  if (props.welcomeHeader) return <ListWithGreeting {...props} />;
  return backButton && json.storyGradient?.enabled ? <GradientStory {...props} /> : <PostList {...props} />;
}
