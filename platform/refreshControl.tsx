import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  View,
} from 'react-native';

/** How far a finger must pull before the content reloads, and how far the spinner comes down. */
const PULL_TO_REFRESH = 80;
const SPINNER_TRAVEL = 64;

/** Whether everything between the touched element and the control is scrolled to its top. */
function isAtTop({ target, currentTarget }: GestureResponderEvent): boolean {
  if (!(target instanceof Element) || !(currentTarget instanceof Element)) return false;
  for (let at: Element | null = target; at && at !== currentTarget; at = at.parentElement) {
    if (at.scrollTop > 0) return false;
  }
  return true;
}

const getHeight = ({ nativeEvent }: GestureResponderEvent): number => nativeEvent.touches[0]?.pageY ?? 0;

/** Pull-to-refresh around a scroll view: a disc with a spinner that follows the finger down from the top edge. */
export function RefreshControl({
  children,
  colors,
  enabled = true,
  onRefresh,
  refreshing,
}: RefreshControlProps) {
  const start = useRef<number | undefined>(undefined);
  const [pull, setPull] = useState(0);

  const isPulling = pull > 0;
  const travel = refreshing ? SPINNER_TRAVEL : SPINNER_TRAVEL * Math.min(pull / PULL_TO_REFRESH, 1.2);

  return (
    <View
      onTouchCancel={() => setPull(0)}
      onTouchEnd={() => {
        setPull(0);
        if (pull >= PULL_TO_REFRESH) onRefresh?.();
      }}
      onTouchMove={(event) => {
        if (start.current !== undefined) setPull(Math.max(0, getHeight(event) - start.current));
      }}
      onTouchStart={(event) => {
        const canPull = enabled && !refreshing && isAtTop(event);
        start.current = canPull ? getHeight(event) : undefined;
      }}
      style={styles.around}
      testID="refresh-control"
    >
      <View pointerEvents="none" style={styles.edge}>
        {(refreshing || isPulling) && (
          <View style={[styles.disc, { transform: [{ translateY: travel }] }]} testID="refresh-spinner">
            <ActivityIndicator animating color={colors?.[0] ?? '#333333'} size="small" />
          </View>
        )}
      </View>
      {children}
    </View>
  );
}

const DISC = 40;

const styles = StyleSheet.create({
  // The scroll view keeps its own place in the layout, as if nothing were around it.
  around: { display: 'contents' },
  edge: { alignItems: 'center', height: 0, zIndex: 1 },
  disc: {
    alignItems: 'center',
    backgroundColor: '#FFFFFF',
    borderRadius: DISC / 2,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.25)',
    height: DISC,
    justifyContent: 'center',
    position: 'absolute',
    top: -DISC,
    width: DISC,
  },
});
