import { useRef } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  View,
} from 'react-native';

/** How far a finger must pull, in layout points. */
const PULL_DISTANCE = 80;

const getY = ({ nativeEvent }: GestureResponderEvent): number => nativeEvent.changedTouches[0]?.pageY ?? 0;

/** Returns whether the list in this control is scrolled to its top. */
const isAtTop = ({ currentTarget }: GestureResponderEvent): boolean =>
  currentTarget instanceof Element && currentTarget.lastElementChild?.scrollTop === 0;

/** Pull-to-refresh by touch, which react-native-web lacks. */
export function RefreshControl({
  children,
  onRefresh,
  progressViewOffset = 0,
  refreshing,
}: RefreshControlProps) {
  const start = useRef(Number.POSITIVE_INFINITY);
  return (
    <View
      onTouchEnd={(event) => {
        if (getY(event) - start.current >= PULL_DISTANCE) onRefresh?.();
      }}
      onTouchStart={(event) => {
        start.current = isAtTop(event) ? getY(event) : Number.POSITIVE_INFINITY;
      }}
      // Removes this view from the list's layout.
      style={{ display: 'contents' }}
      testID="refresh-control"
    >
      {refreshing && (
        <ActivityIndicator
          color="#333333"
          style={[styles.spinner, { top: progressViewOffset + 24 }]}
          testID="refresh-spinner"
        />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { alignSelf: 'center', position: 'absolute', zIndex: 1 } });
