import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { createImageGesture, type GestureCallbacks } from './imageGesture';

type Props = PropsWithChildren<
  GestureCallbacks & {
    /** Only the active image follows the fingers. The others are not enlarged. */
    isActive: boolean;
    style?: StyleProp<ViewStyle>;
  }
>;

/** An image in the zoom, which the shopper can enlarge and move. */
export function ZoomCarouselItem({ children, isActive, style, ...callbacks }: Props) {
  const [gesture] = useState(createImageGesture);
  useEffect(() => {
    if (!isActive) gesture.resetZoom();
  }, [isActive, gesture]);

  const follow = ({ nativeEvent: { timestamp, touches } }: GestureResponderEvent) => {
    if (isActive) gesture.follow(touches, timestamp, callbacks);
  };
  const release = ({ nativeEvent }: GestureResponderEvent) => {
    if (isActive) gesture.follow([], nativeEvent.timestamp, callbacks);
  };
  return (
    <View
      onResponderEnd={(event) => {
        // When the last finger is lifted, `release` handles it.
        if (event.nativeEvent.touches.length > 0) follow(event);
      }}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderStart={follow}
      onResponderTerminate={() => isActive && gesture.cancel(callbacks)}
      onResponderTerminationRequest={() => false}
      onStartShouldSetResponder={() => true}
      style={[TOUCH_STYLE, style]}
    >
      <Animated.View style={gesture.style}>{children}</Animated.View>
    </View>
  );
}

/** Disables the browser's own touch gestures. */
const TOUCH_STYLE = { justifyContent: 'center', touchAction: 'none', userSelect: 'none' } as const;
