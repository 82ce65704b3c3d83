import { blocks } from '@framework/engagement/blocks/fields';
import type { Story } from '@framework/engagement/records';
import { useState } from 'react';
import { Animated, Easing } from 'react-native';

type Card = {
  story?: Story;
  AnimatedPageCounter?: Animated.Value;
  AnimatedNavTitle?: Animated.Value;
};

const move = (value: Animated.Value, toValue: number, duration: number, easing = Easing.linear) =>
  Animated.timing(value, { duration, easing, toValue, useNativeDriver: false });

const EASE_OUT = Easing.out(Easing.ease);

/**
 * Animates a full-screen card as its story opens: the image grows and the texts fade. Both are reset for when the
 * shopper returns.
 */
export function useOpening({ AnimatedNavTitle, AnimatedPageCounter, story }: Card) {
  const [nearness] = useState(() => new Animated.Value(0));
  const [texts] = useState(() => new Animated.Value(1));
  return {
    imageStyle: {
      opacity: nearness.interpolate({ inputRange: [0, 1], outputRange: [1, 0.75] }),
      transform: [{ scale: nearness.interpolate({ inputRange: [0, 1], outputRange: [1, 1.2] }) }],
    },
    textStyle: { opacity: texts },
    playOpening() {
      const parts = [AnimatedPageCounter, AnimatedNavTitle].filter((part) => !!part);
      const nearest = blocks(story?.tabbedItems)?.length ? 0 : 1;
      Animated.sequence([
        Animated.parallel([
          move(nearness, nearest, 700, EASE_OUT),
          move(texts, 0, 320),
          ...parts.map((part) => move(part, 0, 400)),
        ]),
        Animated.parallel([
          move(nearness, 0, 600, EASE_OUT),
          ...[texts, ...parts].map((part) => move(part, 1, 400)),
        ]),
      ]).start();
    },
  };
}
