import { useScreenReader } from '@platform/device/screenReader';
import { requireNativeModule } from 'expo';
import { useRef } from 'react';
import { findNodeHandle, StyleSheet, View } from 'react-native';
import type { ReadAfterProps, ReadingAnchorProps, ScrolledReadingAnchorProps } from './readingOrder.types';

/** See `native/ReadingOrder.kt`. */
type ReadingOrder = { readAfter(viewTag: number, anchorTag: number): Promise<void> };

/** Keeps an empty view in the accessibility tree. */
const ACCESSIBLE = { collapsable: false, importantForAccessibility: 'yes' } as const;

/**
 * An empty view after which a screen reader reads the content of `ReadAfter`, which is rendered elsewhere. Android
 * sorts views by their position, so this one must be between its neighbors. In a column with a gap, put it into one of
 * them.
 */
export const ReadingAnchor = (props: ReadingAnchorProps) => <View {...ACCESSIBLE} {...props} />;

/**
 * A `ReadingAnchor` inside a scroll view, for the button of a fixed bar. A screen reader leaves a scroll view only at
 * its end, and reads the bar after that. So this renders a second copy of the button, one point high.
 */
export function ScrolledReadingAnchor({ children }: ScrolledReadingAnchorProps) {
  const hasScreenReader = useScreenReader();
  return (
    hasScreenReader && (
      <View {...ACCESSIBLE} style={styles.thin}>
        {children}
      </View>
    )
  );
}

export function ReadAfter({ children, anchor, style }: ReadAfterProps) {
  const content = useRef<View>(null);
  const setReadingOrder = () => {
    const [viewTag, anchorTag] = [content, anchor].map(({ current }) => findNodeHandle(current));
    if (!viewTag || !anchorTag) return;
    requireNativeModule<ReadingOrder>('ReadingOrder').readAfter(viewTag, anchorTag).catch(console.warn);
  };
  return (
    // The native views may not exist before the next frame.
    <View {...ACCESSIBLE} onLayout={() => requestAnimationFrame(setReadingOrder)} ref={content} style={style}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Android skips fully transparent views.
  thin: { height: 1, opacity: 0.01, overflow: 'hidden' },
});
