import type { ReactElement, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/ui/Divider';
import { type ListHandle, RecyclingList } from '@/components/ui/RecyclingList';
import { useRefresh } from '@/components/ui/ScreenWrapper/useRefresh';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { CartItem } from './CartItem';

type Props = {
  items: readonly CorlaCartItem[];
  /** Rendered above the lines, and scrolls with them. */
  header: ReactElement;
  footer: ReactElement;
  /** Rendered right after the lines. */
  afterLines: ReactElement;
  listRef: Ref<ListHandle>;
  onItemDelete: (item: CorlaCartItem) => void;
  onRefresh: () => Promise<void>;
  /** The product of a restored line that should receive the focus. */
  restoredProductId?: string;
  /** Called when that line has received the focus. */
  onRestored: () => void;
};

/** The lines of the bag that can be bought. There may be hundreds. */
export function CartItems({
  afterLines,
  footer,
  onItemDelete,
  onRefresh,
  onRestored,
  restoredProductId,
  ...listProps
}: Props) {
  const { isRefreshing, refresh } = useRefresh(onRefresh);
  return (
    <RecyclingList
      {...listProps}
      footer={
        <>
          {afterLines}
          {footer}
        </>
      }
      getKey={({ id }) => id}
      isRefreshing={isRefreshing}
      // The shop puts a new line at the top, where the shopper looks for it.
      keepsScrollPosition={false}
      onRefresh={refresh}
      // Without a key, a recycled view would keep the image and the state of its previous line.
      renderItem={(item) => (
        <View key={item.id} style={styles.line}>
          <CartItem
            item={item}
            onItemDelete={onItemDelete}
            onRestored={item.productId === restoredProductId ? onRestored : undefined}
          />
          <Divider />
        </View>
      )}
      showsVerticalScrollIndicator={false}
    />
  );
}

const styles = StyleSheet.create({ line: { gap: 18, paddingHorizontal: 20, paddingTop: 18 } });
