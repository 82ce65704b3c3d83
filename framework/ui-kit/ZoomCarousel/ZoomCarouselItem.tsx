import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { createHeldPicture, type PictureReports } from './heldPicture';

type Props = PropsWithChildren<
  PictureReports & {
    /** Only then does it follow the fingers; otherwise it is whole. */
    isActive: boolean;
    style?: StyleProp<ViewStyle>;
  }
>;

/** One of the zoomed pictures, in the shopper's fingers. */
export function ZoomCarouselItem({ children, isActive, style, ...reports }: Props) {
  const [picture] = useState(createHeldPicture);
  useEffect(() => {
    if (!isActive) picture.makeWhole();
  }, [isActive, picture]);

  const follow = ({ nativeEvent: { timestamp, touches } }: GestureResponderEvent) => {
    if (isActive) picture.follow(touches, timestamp, reports);
  };
  const release = ({ nativeEvent }: GestureResponderEvent) => {
    if (isActive) picture.follow([], nativeEvent.timestamp, reports);
  };
  return (
    <View
      onResponderEnd={(event) => {
        // The last finger is told of as a release, unless the system has taken it away.
        if (event.nativeEvent.touches.length > 0) follow(event);
      }}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderStart={follow}
      onResponderTerminate={() => isActive && picture.drop(reports)}
      onResponderTerminationRequest={() => false}
      onStartShouldSetResponder={() => true}
      style={[HELD, style]}
    >
      <Animated.View style={picture.style}>{children}</Animated.View>
    </View>
  );
}

/** A browser leaves the fingers to the picture. */
const HELD = { justifyContent: 'center', touchAction: 'none', userSelect: 'none' } as const;
