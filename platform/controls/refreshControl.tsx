import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  View,
} from 'react-native';

/** How far a finger must pull to reload the content, and how far the spinner moves down. */
const PULL_TO_REFRESH = 80;
const SPINNER_TRAVEL = 64;

/** Whether all scrolling areas between the touched element and this control are at their top. */
function isAtTop({ target, currentTarget }: GestureResponderEvent): boolean {
  if (!(target instanceof Element) || !(currentTarget instanceof Element)) return false;
  // Touches on a modal that the content has opened arrive here too.
  if (!currentTarget.contains(target)) return false;
  for (let at: Element | null = target; at && at !== currentTarget; at = at.parentElement) {
    if (at.scrollTop > 0) return false;
  }
  return true;
}

type Point = { x: number; y: number };

/** The place of the finger that has touched, moved or left. */
function getFinger({ nativeEvent }: GestureResponderEvent): Point {
  const { pageX: x = 0, pageY: y = 0 } = nativeEvent.changedTouches[0] ?? {};
  return { x, y };
}

/** Pull-to-refresh around a scroll view. A disc with a spinner follows the finger down from the top edge. */
export function RefreshControl({
  children,
  colors,
  enabled = true,
  onRefresh,
  progressViewOffset = 0,
  refreshing,
}: RefreshControlProps) {
  /** Where the finger has touched. Once it pulls, only its height counts. */
  const start = useRef<{ x?: number; y: number } | undefined>(undefined);
  const [pull, setPull] = useState(0);

  /** How far the finger is below its start. Not read from `pull`, since a quick one leaves before that is drawn. */
  const measure = (event: GestureResponderEvent): number => {
    if (!start.current) return 0;
    const { x, y } = getFinger(event);
    const { x: side = x, y: top } = start.current;
    const down = y - top;
    // A finger that goes sideways at first turns a page or moves a carousel.
    if (Math.abs(x - side) > Math.abs(down)) start.current = undefined;
    else if (down > 0) start.current = { y: top };
    return start.current ? Math.max(0, down) : 0;
  };

  const way = refreshing ? SPINNER_TRAVEL : SPINNER_TRAVEL * Math.min(pull / PULL_TO_REFRESH, 1.2);

  return (
    <View
      onTouchCancel={() => setPull(0)}
      onTouchEnd={(event) => {
        setPull(0);
        if (measure(event) >= PULL_TO_REFRESH) onRefresh?.();
      }}
      onTouchMove={(event) => setPull(measure(event))}
      onTouchStart={(event) => {
        const isAlone = event.nativeEvent.touches.length === 1;
        start.current = enabled && !refreshing && isAlone && isAtTop(event) ? getFinger(event) : undefined;
      }}
      style={styles.around}
      testID="refresh-control"
    >
      <View pointerEvents="none" style={styles.edge}>
        {(refreshing || pull > 0) && (
          <View
            style={[styles.disc, { transform: [{ translateY: progressViewOffset + way }] }]}
            testID="refresh-spinner"
          >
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
  // Lets the scroll view be laid out as if it had no parent here.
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
