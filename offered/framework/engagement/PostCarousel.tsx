import { CarouselEngine } from '@framework/engagement/blocks/carousel/CarouselEngine';
import { EmptyMessage } from '@framework/engagement/feeds/PostList';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { Post } from '@framework/engagement/render/renderBlock';
import { filterObjects } from '@framework/engagement/service/filterObjects';
import { Text } from '@platform/media/text';
import { useContext, useEffect, useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { PresentationProps } from './EngagementComp';
import { FadingOverlay } from './FadingOverlay';

/** Posts as wide as the screen, side by side, with their number. */
export function PostCarousel(props: PresentationProps) {
  const { autoplay = false, autoplayDelay = 1000, autoplayInterval = 3000, contentStyles, content } = props;
  const { width } = useWindowDimensions();
  const [activeIndex, setActiveIndex] = useState(0);
  const [counterOpacity] = useState(() => new Animated.Value(1));
  const [scrollEnabled, setScrollEnabled] = useState(true);
  const context = useContext(EngagementContext);
  const isReady = useIsReady(content.private_type !== 'story');
  const posts = filterObjects(content.private_blocks);
  return (
    <EngagementContext
      value={{ ...context, overlays: [...(context.overlays ?? []), counterOpacity], setScrollEnabled }}
    >
      {posts.length === 0 && <EmptyMessage empty={content.empty} />}
      {isReady ? (
        <CarouselEngine
          autoplay={
            autoplay
              ? { autoplayDelay: autoplayDelay / 1000, autoplayInterval: autoplayInterval / 1000 }
              : undefined
          }
          gap={0}
          onActive={setActiveIndex}
          overhang={{ left: 0, right: 0 }}
          renderSlide={(post, index) => <Post post={{ ...post, index }} />}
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
          <View style={[styles.counter, contentStyles.pageCounterStyle]}>
            <Text
              style={[styles.number, contentStyles.pageNumberStyle]}
            >{`${activeIndex + 1} / ${posts.length}`}</Text>
          </View>
        </FadingOverlay>
      )}
    </EngagementContext>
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
