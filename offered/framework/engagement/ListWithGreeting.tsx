import { translate } from '@framework/engagement/feedHandlers';
import { PostList } from '@framework/engagement/feeds/PostList';
import { filterObjects } from '@framework/engagement/service/filterObjects';
import { Text } from '@platform/media/text';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import type { PresentationProps } from './EngagementComp';

/** Posts below a greeting, which slides down with the first of them and shrinks away on scroll. */
export function ListWithGreeting(props: PresentationProps) {
  const { contentStyles, headerName, content, renderHeader } = props;
  const [scrollY] = useState(() => new Animated.Value(0));
  const [slideOffset] = useState(() => new Animated.Value(-100));
  const hasPosts = filterObjects(content.private_blocks).length > 0;
  useEffect(() => {
    if (!hasPosts) return;
    const easing = Easing.out(Easing.cubic);
    Animated.timing(slideOffset, { duration: 600, easing, toValue: 0, useNativeDriver: true }).start();
  }, [hasPosts, slideOffset]);
  const interpolate = (inputRange: number[], outputRange: number[]) =>
    scrollY.interpolate({ extrapolate: 'clamp', inputRange, outputRange });
  const animatedStyle = {
    opacity: interpolate([0, 70], [1, 0]),
    transform: [
      { translateY: Animated.add(slideOffset, interpolate([0, 70], [0, 50])) },
      { translateX: interpolate([-70, 70], [30, -30]) },
      { scale: interpolate([-70, 70], [1.2, 0.8]) },
    ],
  };
  const greeting = (
    <Animated.View style={animatedStyle}>
      <Text style={[styles.greeting, contentStyles.headerTitleStyle]}>
        {[translate('hello'), headerName].filter(Boolean).join(', ')}
      </Text>
    </Animated.View>
  );
  return (
    <PostList
      {...props}
      ListHeaderComponent={renderHeader ? undefined : greeting}
      onScroll={({ nativeEvent }) => scrollY.setValue(nativeEvent.contentOffset.y)}
    />
  );
}

const styles = StyleSheet.create({
  greeting: {
    color: '#000',
    fontFamily: 'HelveticaNeue-Bold',
    fontSize: 26,
    fontWeight: 'bold',
    paddingHorizontal: 25,
    paddingTop: 70,
    textTransform: 'uppercase',
  },
});
