import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { toNumber } from './insets';
import { PostList } from './PostList';

/** A story with a white gradient at the top, which keeps the back button legible over the scrolled content. */
export function GradientStory(props: ComponentProps<typeof PostList>) {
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
  gradient: { aspectRatio: 1 / 0.344, left: 0, position: 'absolute', right: 0, top: 0 },
});
