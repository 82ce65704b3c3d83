import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { CartItemUndo } from './CartItemUndo';

type Props = {
  items: readonly CorlaCartItem[];
  onEnd: (item: CorlaCartItem) => void;
  onRestored: (item: CorlaCartItem) => void;
};

/** The lines that the shopper has just removed, each with a button that restores it. */
export function UndoList({ items, onEnd, onRestored }: Props) {
  return (
    // Screen readers only announce changes in a live region that already exists.
    <View accessibilityLiveRegion="polite">
      {items.length > 0 && (
        <>
          <View style={styles.rows}>
            {items.map((item) => (
              <CartItemUndo
                item={item}
                key={item.id}
                onEnd={() => onEnd(item)}
                onRestored={() => onRestored(item)}
              />
            ))}
          </View>
          <Divider />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: 14, paddingHorizontal: 20, paddingVertical: 14 } });
