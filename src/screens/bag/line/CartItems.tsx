import { Fragment, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/ui/Divider/Divider';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { CartContext } from '@/screens/bag/Cart/CartContext';
import { CartItem } from './CartItem';

type Props = {
  onItemDelete: (item: CorlaCartItem) => void;
  /** The product of a line that has been put back. */
  returnedId?: string;
};

/** The lines of the bag that can be bought. */
export function CartItems({ onItemDelete, returnedId }: Props) {
  const { inStockItems } = use(CartContext);
  return (
    <View style={styles.lines}>
      {inStockItems.map((item) => (
        <Fragment key={item.id}>
          <CartItem hasReturned={item.productId === returnedId} item={item} onItemDelete={onItemDelete} />
          <Divider />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ lines: { gap: 18, paddingHorizontal: 20, paddingVertical: 18 } });
