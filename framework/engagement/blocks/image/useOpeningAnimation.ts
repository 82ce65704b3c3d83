import { blocks } from '@framework/engagement/blocks/fields';
import type { Story } from '@framework/engagement/records';
import { useState } from 'react';
import { Animated, Easing } from 'react-native';

type Card = {
  story?: Story;
  AnimatedPageCounter?: Animated.Value;
  AnimatedNavTitle?: Animated.Value;
};

const animate = (value: Animated.Value, toValue: number, duration: number, easing = Easing.linear) =>
  Animated.timing(value, { duration, easing, toValue, useNativeDriver: false });

const EASE_OUT = Easing.out(Easing.ease);

/**
 * Animates a full-screen card as its story opens: the image grows and the text fades. Both are reset for when the
 * shopper returns.
 */
export function useOpeningAnimation({ AnimatedNavTitle, AnimatedPageCounter, story }: Card) {
  const [zoom] = useState(() => new Animated.Value(0));
  const [textOpacity] = useState(() => new Animated.Value(1));
  return {
    imageStyle: {
      opacity: zoom.interpolate({ inputRange: [0, 1], outputRange: [1, 0.75] }),
      transform: [{ scale: zoom.interpolate({ inputRange: [0, 1], outputRange: [1, 1.2] }) }],
    },
    textStyle: { opacity: textOpacity },
    playOpening() {
      const overlays = [AnimatedPageCounter, AnimatedNavTitle].filter((overlay) => !!overlay);
      const maxZoom = blocks(story?.tabbedItems)?.length ? 0 : 1;
      Animated.sequence([
        Animated.parallel([
          animate(zoom, maxZoom, 700, EASE_OUT),
          animate(textOpacity, 0, 320),
          ...overlays.map((overlay) => animate(overlay, 0, 400)),
        ]),
        Animated.parallel([
          animate(zoom, 0, 600, EASE_OUT),
          ...[textOpacity, ...overlays].map((overlay) => animate(overlay, 1, 400)),
        ]),
      ]).start();
    },
  };
}
