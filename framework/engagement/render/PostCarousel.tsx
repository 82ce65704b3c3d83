import { CarouselEngine } from '@framework/engagement/blocks/carousel/CarouselEngine';
import { Text } from '@platform/media/text';
import { type ComponentProps, useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { emit } from '../service/eventBus';
import { filterObjects } from '../service/filterObjects';
import { EmptyMessage } from './EmptyMessage';
import { FadingOverlay } from './FadingOverlay';
import type { PostList } from './PostList';
import { renderPost } from './renderPost';

/** Posts as wide as the screen, side by side, with their number. */
export function PostCarousel(props: ComponentProps<typeof PostList>) {
  const { autoplay = false, autoplayDelay = 1000, autoplayInterval = 3000, json } = props;
  const { width } = useWindowDimensions();
  const [activeIndex, setActiveIndex] = useState(0);
  const [counterOpacity] = useState(() => new Animated.Value(1));
  const [scrollEnabled, setScrollEnabled] = useState(true);
  const renderer = props.renderer.withProps({ AnimatedPageCounter: counterOpacity, setScrollEnabled });
  const isReady = useIsReady(json.private_type !== 'story');
  const posts = filterObjects(json.private_blocks);
  const handleActive = (index: number) => {
    const post = posts[index];
    if (post) emit('swipeCard', { id: post.id, position: index + 1, title: post.name });
    setActiveIndex(index);
  };
  return (
    <>
      {posts.length === 0 && <EmptyMessage empty={json.empty} />}
      {isReady ? (
        <CarouselEngine
          autoplay={
            autoplay
              ? { autoplayDelay: autoplayDelay / 1000, autoplayInterval: autoplayInterval / 1000 }
              : undefined
          }
          gap={0}
          onActive={handleActive}
          overhang={{ left: 0, right: 0 }}
          renderSlide={(post, index) => renderPost(renderer, post, index, { fullScreenCard: true })}
          scrollEnabled={scrollEnabled}
          slides={posts}
          slideWidth={width}
          sliderWidth={width}
        />
      ) : (
        <ActivityIndicator style={styles.spinner} />
      )}
      {posts.length > 0 && (
        <FadingOverlay opacity={counterOpacity}>
          <View style={[styles.counter, json.pageCounterStyle]}>
            <Text
              style={[styles.number, json.pageNumberStyle]}
            >{`${activeIndex + 1} / ${posts.length}`}</Text>
          </View>
        </FadingOverlay>
      )}
    </>
  );
}

const RENDER_DELAY_MS = 500;

/** Returns true after a delay, so that the rest of the screen is rendered first. */
function useIsReady(isEnabled: boolean): boolean {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    if (!isEnabled) return;
    const timer = setTimeout(() => setReady(true), RENDER_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isEnabled]);
  return isReady;
}

const styles = StyleSheet.create({
  counter: { left: 20, position: 'absolute', top: 70 },
  number: { color: '#fff', fontWeight: '500' },
  spinner: { flex: 1 },
});
