import { takeFocus } from '@platform/takeFocus';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { CartContext } from '@/screens/bag/Cart/CartContext';
import { useProductCartQty } from '@/screens/product/PDP/useProductCartQty';
import { Disclaimers } from './Disclaimers';
import { LineActions } from './LineActions';
import { LineFacts } from './LineFacts';
import { LinePicture } from './LinePicture';
import { LineWarning } from './LineWarning';
import { Stepper } from './Stepper';
import { useQuantity } from './useQuantity';

type Props = {
  item: CorlaCartItem;
  /** Whether the line can't be bought any more, but only removed. */
  isOutOfStock?: boolean;
  /** True for a line that was just put back into the bag: it takes the focus. */
  hasReturned?: boolean;
  /** Called with a line that the shopper has removed. */
  onItemDelete?: (item: CorlaCartItem) => void;
};

/** One line of the bag. */
export function CartItem({ hasReturned = false, item, isOutOfStock = false, onItemDelete }: Props) {
  const { push } = useNavigator();
  const product = use(CartContext).products.find(({ slug }) => slug === item.slug);
  const count = useProductCartQty(product ?? item.product);
  const quantity = useQuantity(item, { ...count, onRemoved: () => onItemDelete?.(item) });
  const open = () => push(`/cart/PDP/${encodeURIComponent(item.slug)}`);
  return (
    <View style={[styles.line, quantity.shown === 0 && quantity.isPending && styles.leaving]}>
      <View style={styles.row}>
        <Pressable
          accessibilityLabel={item.product?.title}
          accessibilityRole="link"
          disabled={isOutOfStock}
          onPress={open}
          ref={hasReturned ? takeFocus : undefined}
        >
          <LinePicture item={item} product={product} />
        </Pressable>
        <View style={styles.rest}>
          <Pressable accessibilityRole="link" disabled={isOutOfStock} onPress={open}>
            <LineFacts item={item} quantity={quantity.shown || 1} />
          </Pressable>
          {!isOutOfStock && <Stepper {...quantity} />}
          <LineWarning lineId={item.id} refusal={quantity.refusal} />
        </View>
      </View>
      <Disclaimers item={item} />
      <LineActions hideWishlist={isOutOfStock} item={item} quantity={quantity} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { rowGap: 14 },
  leaving: { opacity: 0.4 },
  row: { columnGap: 18, flexDirection: 'row' },
  rest: { flex: 1, rowGap: 12 },
});
