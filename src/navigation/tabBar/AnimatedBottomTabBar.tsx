import { BottomTabBar, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

/** The distance by which the hidden bar moves down, in layout points. */
const HIDE_OFFSET = 120;
export const TAB_BAR_ANIMATION_DURATION = 180;

/** The tab bar at the bottom of the screen. It slides out when it is hidden. */
export function AnimatedBottomTabBar({ visible, ...barProps }: BottomTabBarProps & { visible: boolean }) {
  const [translateY] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const slide = Animated.timing(translateY, {
      duration: TAB_BAR_ANIMATION_DURATION,
      toValue: visible ? 0 : HIDE_OFFSET,
      useNativeDriver: true,
    });
    slide.start();
    return () => slide.stop();
  }, [translateY, visible]);
  return (
    <Animated.View
      pointerEvents={visible ? 'box-none' : 'none'}
      style={[styles.layer, { transform: [{ translateY }] }]}
    >
      <BottomTabBar {...barProps} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { bottom: 0, left: 0, position: 'absolute', right: 0 } });
