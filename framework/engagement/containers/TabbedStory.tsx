import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

type Props<T> = {
  items: readonly T[];
  renderItem: (item: T) => ReactNode;
  /** The press on the last one. */
  onEnd?: () => void;
};

/** Shows one part of a story at a time; a press leads on to the next. */
export function TabbedStory<T>({ items, onEnd, renderItem }: Props<T>) {
  const [index, setIndex] = useState(0);
  const item = items[index];
  return (
    <Pressable
      onPress={() => (index < items.length - 1 ? setIndex(index + 1) : onEnd?.())}
      style={styles.story}
    >
      {item && renderItem(item)}
    </Pressable>
  );
}

const styles = StyleSheet.create({ story: { backgroundColor: '#fff', flex: 1 } });
