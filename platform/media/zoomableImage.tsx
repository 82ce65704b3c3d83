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
import { applyGesture, getDoubleTapFactor, INITIAL_ZOOM } from './zoom';

/** An image that two fingers enlarge up to four times, and one finger then moves. */
export type ZoomableImageProps = {
  source: ImageSource;
  /** Shown until the image has loaded. */
  placeholder?: ImageSource;
  style?: StyleProp<ViewStyle>;
  onLoad?: () => void;
  onError?: () => void;
  /** Called when the image is enlarged, and when it is reset. */
  onEnlarged?: (isEnlarged: boolean) => void;
};

const UNKNOWN_SIZE = { width: 1, height: 1 };

/** Android closes an app that renders an image of more than 26 million pixels. */
const MAX_PIXELS = 20_000_000;

/**
 * Returns the factor by which an image is laid out larger than its box, before it is scaled down: Android decodes it
 * only in the view's layout size.
 */
function useLayoutScale(): number {
  const { height, scale, width } = useWindowDimensions();
  return Math.sqrt(MAX_PIXELS / (height * width)) / scale;
}

export function ZoomableImage(props: ZoomableImageProps) {
  const { onEnlarged, onError, onLoad, placeholder, source, style } = props;
  const [imageSize, setImageSize] = useState(UNKNOWN_SIZE);
  const [box, setBox] = useState(UNKNOWN_SIZE);
  const zoom = useSharedValue(INITIAL_ZOOM);
  const layoutScale = useLayoutScale();
  const side = `${100 * layoutScale}%` as const;
  const offset = `${50 * (1 - layoutScale)}%` as const;
  const [isEnlarged, setEnlarged] = useState(false);
  const updateEnlarged = (isZoomed: boolean) => {
    setEnlarged(isZoomed);
    onEnlarged?.(isZoomed);
  };
  useAnimatedReaction(
    () => zoom.get().scale > 1,
    (isZoomed, wasZoomed) => {
      if (wasZoomed !== null && isZoomed !== wasZoomed) scheduleOnRN(updateEnlarged, isZoomed);
    },
  );

  const fromMiddle = (x: number, y: number) => {
    'worklet';
    return { x: x - box.width / 2, y: y - box.height / 2 };
  };
  const pinch = Gesture.Pinch().onChange(({ focalX, focalY, scaleChange }) => {
    const gesture = { factor: scaleChange, focus: fromMiddle(focalX, focalY) };
    zoom.set(applyGesture(zoom.get(), gesture, imageSize, box));
  });
  // Only an enlarged image can be moved. Otherwise the swipe may be meant for a pager.
  const pan = Gesture.Pan()
    .enabled(isEnlarged)
    .averageTouches(true)
    .onChange(({ changeX, changeY }) => {
      zoom.set(applyGesture(zoom.get(), { translation: { x: changeX, y: changeY } }, imageSize, box));
    });
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(({ x, y }) => {
      const gesture = { factor: getDoubleTapFactor(zoom.get()), focus: fromMiddle(x, y) };
      zoom.set(withTiming(applyGesture(zoom.get(), gesture, imageSize, box)));
    });

  const animatedStyle = useAnimatedStyle(() => {
    const { scale, x, y } = zoom.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale: scale / layoutScale }] };
  });
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
      <View onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)} style={[styles.box, style]}>
        <Animated.View
          style={[
            { height: side, left: offset, position: 'absolute', top: offset, width: side },
            animatedStyle,
          ]}
        >
          <CachedImage
            onError={onError}
            onLoad={(size) => {
              setImageSize(size);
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
