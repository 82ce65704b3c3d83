import { requireNativeModule } from 'expo';
import { useRef } from 'react';
import { findNodeHandle, View } from 'react-native';
import type { PlaceProps, ReadAtProps } from './readingPlace.types';

/** See `native/ReadingOrder.kt`. */
type ReadingOrder = { readAfter(view: number, other: number): Promise<void> };

/** The props that keep an empty view known to the system. */
const KNOWN = { collapsable: false, importantForAccessibility: 'yes' } as const;

/**
 * The place in the reading order at which a screen reader reaches the part that `ReadAt` draws elsewhere. It lies between
 * the parts around it, since Android sorts them by where they lie; so in a column with a gap, it belongs into one of them.
 */
export const ReadingPlace = (props: PlaceProps) => <View {...KNOWN} {...props} />;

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
