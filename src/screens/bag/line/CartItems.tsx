import { type ReactElement, type Ref, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/ui/Divider/Divider';
import { type ListHandle, RecyclingList } from '@/components/ui/RecyclingList/RecyclingList';
import { useRefresh } from '@/components/ui/ScreenWrapper/useRefresh';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { CartContext } from '@/screens/bag/Cart/CartContext';
import { CartItem } from './CartItem';

type Props = {
  /** The views above and below the lines, which scroll with them. */
  header: ReactElement;
  footer: ReactElement;
  /** Rendered right after the lines. */
  afterLines: ReactElement;
  listRef: Ref<ListHandle>;
  onItemDelete: (item: CorlaCartItem) => void;
  onRefresh: () => Promise<void>;
  /** The product of a line that was put back and should receive the focus. */
  returnedId?: string;
  /** Called when that line has received the focus. */
  onReturn: () => void;
};

/** The lines of the bag that can be bought. There may be hundreds. */
export function CartItems({
  afterLines,
  footer,
  onItemDelete,
  onRefresh,
  onReturn,
  returnedId,
  ...around
}: Props) {
  const { inStockItems } = use(CartContext);
  const { isRefreshing, refresh } = useRefresh(onRefresh);
  return (
    <RecyclingList
      {...around}
      footer={
        <>
          {afterLines}
          {footer}
        </>
      }
      getKey={({ id }) => id}
      isRefreshing={isRefreshing}
      items={inStockItems}
      // The shop puts a new line at the top, where the shopper looks for it.
      keepsPlace={false}
      onRefresh={refresh}
      // Without a key, a recycled view would keep the image and the state of its previous line.
      renderItem={(item) => (
        <View key={item.id} style={styles.line}>
          <CartItem
            item={item}
            onItemDelete={onItemDelete}
            onReturn={item.productId === returnedId ? onReturn : undefined}
          />
          <Divider />
        </View>
      )}
      showsVerticalScrollIndicator={false}
    />
  );
}

const styles = StyleSheet.create({ line: { gap: 18, paddingHorizontal: 20, paddingTop: 18 } });
