import { View } from 'react-native';
import { Divider } from '@/components/ui/Divider/Divider';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { createStyles, useStyles } from '@/theme/styles';
import { CartItemUndo } from './CartItemUndo';

type Props = { items: readonly CorlaCartItem[]; onEnd: (item: CorlaCartItem) => void };

/** The lines that the shopper has just removed, each with a button that puts it back. */
export function UndoList({ items, onEnd }: Props) {
  const { styles } = useStyles(stylesFactory);
  if (!items.length) return null;
  return (
    <>
      <View style={styles.rows}>
        {items.map((item) => (
          <CartItemUndo item={item} key={item.id} onEnd={() => onEnd(item)} />
        ))}
      </View>
      <Divider />
    </>
  );
}

const stylesFactory = createStyles({ rows: { gap: 14, paddingHorizontal: 20, paddingVertical: 14 } });
