import { PressContext } from '@framework/engagement/render/contexts';
import { Pressable } from '@platform/controls/pressable';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

type Props<T> = {
  items: readonly T[];
  renderItem: (item: T) => ReactNode;
  /** Called when the last part is pressed. */
  onEnd?: () => void;
  /** Shows which part is visible. */
  hasProgress?: boolean;
};

/** Shows one part of a story at a time. A press shows the next, unless something in the part handles it. */
export function TabbedStory<T>({ hasProgress, items, onEnd, renderItem }: Props<T>) {
  const [index, setIndex] = useState(0);
  const item = items[index];
  const showNext = () => (index < items.length - 1 ? setIndex(index + 1) : onEnd?.());
  return (
    <View style={styles.story}>
      {/* A new key resets the scroll position for each part. */}
      <ScrollView contentContainerStyle={styles.content} key={index}>
        <Pressable activeOpacity={1} onPress={showNext} style={styles.content}>
          <PressContext value={showNext}>{item && renderItem(item)}</PressContext>
        </Pressable>
      </ScrollView>
      {hasProgress && (
        <View pointerEvents="none" style={styles.progress} testID="story-progress">
          {items.map((_, partIndex) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the parts are never reordered.
            <View key={partIndex} style={[styles.part, partIndex === index && styles.current]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  story: { backgroundColor: '#fff', flex: 1 },
  progress: { flexDirection: 'row', gap: 6, left: 68, position: 'absolute', right: 36, top: 67 },
  part: { backgroundColor: 'rgba(79, 79, 79, 0.3)', flex: 1, height: 2 },
  current: { backgroundColor: 'rgba(79, 79, 79, 0.8)' },
});
