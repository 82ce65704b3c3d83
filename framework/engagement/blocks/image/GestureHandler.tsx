import { type PropsWithChildren, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

type Props = PropsWithChildren<{
  onSwipe: () => void;
  /** Of the pages that it lies in: they stand still while it is swiped upwards. */
  setScrollEnabled?: (isEnabled: boolean) => void;
}>;

/** How far a finger goes before it does more than press. */
const SLOP = 7;
const SWIPE = 50;

/** Can be swiped upwards. */
export function GestureHandler({ children, onSwipe, setScrollEnabled }: Props) {
  const gesture = useRef({ x: 0, y: 0, isUpward: false });

  const begin = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    gesture.current = { x, y, isUpward: false };
    return false;
  };
  const getTravel = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    across: Math.abs(pageX - gesture.current.x),
    up: gesture.current.y - pageY,
  });
  /** On a phone, a finger that presses stirs a little. */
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
      style={styles.area}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flexGrow: 1 } });
