import { type PropsWithChildren, useRef } from 'react';
import { type GestureResponderEvent, View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  style?: ViewStyle;
  onSwipe: () => void;
  /** Disables scrolling of the surrounding pages while the area is swiped up. */
  setScrollEnabled?: (isEnabled: boolean) => void;
}>;

/** The distance in points from which a touch counts as a move instead of a press. */
const PRESS_SLOP = 7;
const MIN_SWIPE_DISTANCE = 50;

/** An area that calls `onSwipe` when it is swiped up. */
export function GestureHandler({ children, onSwipe, setScrollEnabled, style }: Props) {
  const gesture = useRef({ x: 0, y: 0, isUpward: false });

  const begin = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    gesture.current = { x, y, isUpward: false };
    return false;
  };
  const getDistance = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    horizontal: Math.abs(pageX - gesture.current.x),
    upward: gesture.current.y - pageY,
  });
  /** Returns whether the touch has moved beyond the slop. Phones report small moves during every press. */
  const hasMoved = (event: GestureResponderEvent) => {
    const { horizontal, upward } = getDistance(event);
    return Math.max(horizontal, Math.abs(upward)) >= PRESS_SLOP;
  };
  const move = (event: GestureResponderEvent) => {
    const { horizontal, upward } = getDistance(event);
    if (gesture.current.isUpward || upward < PRESS_SLOP || horizontal >= PRESS_SLOP) return;
    gesture.current.isUpward = true;
    setScrollEnabled?.(false);
  };
  const end = (event: GestureResponderEvent) => {
    setScrollEnabled?.(true);
    if (getDistance(event).upward >= MIN_SWIPE_DISTANCE) onSwipe();
  };

  return (
    <View
      collapsable={false}
      onMoveShouldSetResponder={hasMoved}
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
