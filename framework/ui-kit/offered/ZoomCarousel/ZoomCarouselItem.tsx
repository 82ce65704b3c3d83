import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { createHeldPicture, type PictureReports } from './heldPicture';

type Props = PropsWithChildren<
  PictureReports & {
    /** Only the active picture follows the fingers. The others are shown in full. */
    isActive: boolean;
    style?: StyleProp<ViewStyle>;
  }
>;

/** A picture in the zoom, which the shopper can enlarge and move. */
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
        // When the last finger is lifted, `release` handles it.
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

/** Keeps the browser from reacting to the fingers itself. */
const HELD = { justifyContent: 'center', touchAction: 'none', userSelect: 'none' } as const;
