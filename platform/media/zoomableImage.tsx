import { CachedImage } from '@platform/media/cachedImage';
import { useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ImageSource } from './cachedImage.types';
import { applyGesture, getDoubleTapFactor, WHOLE } from './zoom';

/** An image that two fingers enlarge up to four times, and one finger then moves. */
export type ZoomableImageProps = {
  source: ImageSource;
  /** Shown until the image has loaded. */
  placeholder?: ImageSource;
  style?: StyleProp<ViewStyle>;
  onLoad?: () => void;
  onError?: () => void;
  /** Called when the image is enlarged, and when it is whole again. */
  onEnlarged?: (isEnlarged: boolean) => void;
};

const NO_SIZE = { width: 1, height: 1 };

/** Android closes an app that renders an image of more than 26 million pixels. */
const MOST_PIXELS = 20_000_000;

/**
 * Returns how many times larger than its box an image is laid out, before it is scaled down: Android decodes no more
 * pixels than the view's layout size.
 */
function useSharpness(): number {
  const { height, scale, width } = useWindowDimensions();
  return Math.sqrt(MOST_PIXELS / (height * width)) / scale;
}

export function ZoomableImage(props: ZoomableImageProps) {
  const { onEnlarged, onError, onLoad, placeholder, source, style } = props;
  const [image, setImage] = useState(NO_SIZE);
  const [box, setBox] = useState(NO_SIZE);
  const zoom = useSharedValue(WHOLE);
  const sharpness = useSharpness();
  const side = `${100 * sharpness}%` as const;
  const edge = `${50 * (1 - sharpness)}%` as const;
  const [isEnlarged, setEnlarged] = useState(false);
  const report = (isNow: boolean) => {
    setEnlarged(isNow);
    onEnlarged?.(isNow);
  };
  useAnimatedReaction(
    () => zoom.get().scale > 1,
    (isNow, was) => {
      if (was !== null && isNow !== was) scheduleOnRN(report, isNow);
    },
  );

  const fromMiddle = (x: number, y: number) => {
    'worklet';
    return { x: x - box.width / 2, y: y - box.height / 2 };
  };
  const pinch = Gesture.Pinch().onChange(({ focalX, focalY, scaleChange }) => {
    const gesture = { factor: scaleChange, focus: fromMiddle(focalX, focalY) };
    zoom.set(applyGesture(zoom.get(), gesture, image, box));
  });
  // Only an enlarged image can be moved. Otherwise the swipe may be meant for a pager.
  const pan = Gesture.Pan()
    .enabled(isEnlarged)
    .averageTouches(true)
    .onChange(({ changeX, changeY }) => {
      zoom.set(applyGesture(zoom.get(), { moved: { x: changeX, y: changeY } }, image, box));
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(({ x, y }) => {
      const gesture = { factor: getDoubleTapFactor(zoom.get()), focus: fromMiddle(x, y) };
      zoom.set(withTiming(applyGesture(zoom.get(), gesture, image, box)));
    });

  const rendered = useAnimatedStyle(() => {
    const { scale, x, y } = zoom.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale: scale / sharpness }] };
  });
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
      <View onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)} style={[styles.box, style]}>
        <Animated.View
          style={[{ height: side, left: edge, position: 'absolute', top: edge, width: side }, rendered]}
        >
          <CachedImage
            onError={onError}
            onLoad={(size) => {
              setImage(size);
              onLoad?.();
            }}
            placeholder={placeholder}
            resizeMode="contain"
            source={source}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
