import { useScreenReader } from '@platform/device/screenReader';
import { requireNativeModule } from 'expo';
import { useRef } from 'react';
import { findNodeHandle, StyleSheet, View } from 'react-native';
import type { PlaceProps, ReadAtProps, ScrolledPlaceProps } from './readingPlace.types';

/** See `native/ReadingOrder.kt`. */
type ReadingOrder = { readAfter(view: number, other: number): Promise<void> };

/** Keeps an empty view in the accessibility tree. */
const ACCESSIBLE = { collapsable: false, importantForAccessibility: 'yes' } as const;

/**
 * The place in the reading order at which a screen reader reaches the part that `ReadAt` renders elsewhere. Android
 * sorts views by their position, so this one must be between its neighbors; in a column with a gap, put it into one of
 * them.
 */
export const ReadingPlace = (props: PlaceProps) => <View {...ACCESSIBLE} {...props} />;

/**
 * The place of a bar's button inside a scroll view. A screen reader always leaves a scroll view at its end, so it finds
 * a second copy of the button here, one point high. The bar itself follows the scroll view.
 */
export function ScrolledPlace({ children }: ScrolledPlaceProps) {
  const hasScreenReader = useScreenReader();
  return (
    hasScreenReader && (
      <View {...ACCESSIBLE} style={styles.line}>
        {children}
      </View>
    )
  );
}

export function ReadAt({ children, place, style }: ReadAtProps) {
  const part = useRef<View>(null);
  const order = () => {
    const [view, other] = [part, place].map(({ current }) => findNodeHandle(current));
    if (!view || !other) return;
    requireNativeModule<ReadingOrder>('ReadingOrder').readAfter(view, other).catch(console.warn);
  };
  return (
    // The native views may not exist before the next frame.
    <View {...ACCESSIBLE} onLayout={() => requestAnimationFrame(order)} ref={part} style={style}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Android skips fully transparent views.
  line: { height: 1, opacity: 0.01, overflow: 'hidden' },
});
