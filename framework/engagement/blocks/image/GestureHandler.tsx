import { type PropsWithChildren, useRef } from 'react';
import { type GestureResponderEvent, View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  style?: ViewStyle;
  onSwipe: () => void;
  /** Stops the pages around the area from scrolling while it is swiped upwards. */
  setScrollEnabled?: (isEnabled: boolean) => void;
}>;

/** The distance from which a finger no longer presses, but moves. */
const SLOP = 7;
const SWIPE = 50;

/** An area that calls `onSwipe` when it is swiped upwards. */
export function GestureHandler({ children, onSwipe, setScrollEnabled, style }: Props) {
  const gesture = useRef({ x: 0, y: 0, isUpward: false });

  const begin = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    gesture.current = { x, y, isUpward: false };
    return false;
  };
  const getTravel = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    across: Math.abs(pageX - gesture.current.x),
    up: gesture.current.y - pageY,
  });
  /** Whether a finger has moved further than one that only presses, which always stirs a little on a phone. */
  const hasTravelled = (event: GestureResponderEvent) => {
    const { across, up } = getTravel(event);
    return Math.max(across, Math.abs(up)) >= SLOP;
  };
  const move = (event: GestureResponderEvent) => {
    const { across, up } = getTravel(event);
    if (gesture.current.isUpward || up < SLOP || across >= SLOP) return;
    gesture.current.isUpward = true;
    setScrollEnabled?.(false);
  };
  const end = (event: GestureResponderEvent) => {
    setScrollEnabled?.(true);
    if (getTravel(event).up >= SWIPE) onSwipe();
  };

  return (
    <View
      collapsable={false}
      onMoveShouldSetResponder={hasTravelled}
      onResponderMove={move}
      onResponderRelease={end}
      onResponderTerminate={() => setScrollEnabled?.(true)}
      onStartShouldSetResponderCapture={begin}
      style={style}
    >
      {children}
    </View>
  );
}
