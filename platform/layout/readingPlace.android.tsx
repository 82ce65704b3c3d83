import { useScreenReader } from '@platform/device/screenReader';
import { requireNativeModule } from 'expo';
import { useRef } from 'react';
import { findNodeHandle, StyleSheet, View } from 'react-native';
import type { PlaceProps, ReadAtProps, ScrolledPlaceProps } from './readingPlace.types';

/** See `native/ReadingOrder.kt`. */
type ReadingOrder = { readAfter(view: number, other: number): Promise<void> };

/** The props that keep an empty view known to the system. */
const KNOWN = { collapsable: false, importantForAccessibility: 'yes' } as const;

/**
 * The place in the reading order at which a screen reader reaches the part that `ReadAt` renders elsewhere. It lies
 * between the parts around it, since Android sorts them by where they lie; so in a column with a gap, it belongs into
 * one of them.
 */
export const ReadingPlace = (props: PlaceProps) => <View {...KNOWN} {...props} />;

/**
 * The place of a bar's button inside what scrolls. A screen reader leaves that only at its end, whatever the reading order
 * says, so it finds the button here a second time, one point high. The bar itself comes after what scrolls.
 */
export function ScrolledPlace({ children }: ScrolledPlaceProps) {
  const isRead = useScreenReader();
  return (
    isRead && (
      <View {...KNOWN} style={styles.line}>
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
    // The system may have neither view before its next frame.
    <View {...KNOWN} onLayout={() => requestAnimationFrame(order)} ref={part} style={style}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Without any opacity, the system would leave it out.
  line: { height: 1, opacity: 0.01, overflow: 'hidden' },
});
