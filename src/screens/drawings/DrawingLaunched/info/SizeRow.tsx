/*
 * Draws one button for each variant of a product and marks the selected one. The selection belongs
 * to the caller: a press stores the size there, and the next render underlines it. While an entry
 * is in progress, the buttons are disabled.
 */
import { StyleSheet, View } from 'react-native';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { type EntrySelection, toSize } from '../entrySelection';

type Props = Pick<DrawingDetails, 'product'> & { isLocked: boolean; selection: EntrySelection };

/** The sizes that the member can select for an entry. */
export function SizeRow({ isLocked, product, selection }: Props) {
  // Pressing the selected size again selects it anew; nothing in this row clears the selection.
  const { selectedSize, setSelectedSize } = selection;
  return (
    <View style={styles.row}>
      <View style={styles.label}>
        <Text type="proxima-2xs">{`${i18n.string(keys.drawing.size)}:`}</Text>
      </View>
      <View style={styles.sizes}>
        {product.variants.nodes.map(toSize).map((size) => {
          // Compared by variant ID, since `toSize` makes new objects on each render. Without a
          // selection the right side is `undefined`, and no size matches.
          const isSelected = size.value === selectedSize?.value;
          return (
            <Pressable
              accessibilityLabel={size.name}
              accessibilityRole="button"
              aria-selected={isSelected}
              disabled={isLocked}
              key={size.value}
              onPress={() => setSelectedSize(size)}
              style={styles.size}
            >
              <Text
                numberOfLines={1}
                style={isSelected && styles.selected}
                textAlign="center"
                type={isSelected ? 'proxima-bold-xs' : 'proxima-xs'}
              >
                {size.name}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The label is as high as one line of sizes, 44, so it stays level with the first line when the
 * sizes wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 4 },
  label: { height: 44, justifyContent: 'center' },
  sizes: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  size: { height: 44, justifyContent: 'center', minWidth: 60, paddingHorizontal: 8 },
  selected: { textDecorationLine: 'underline' },
});
