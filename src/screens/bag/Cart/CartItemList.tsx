import { type ReactElement, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { refetchDiscounts } from '@/backend/loyalty/discounts/refetchDiscounts';
import {
  RECOMMENDATIONS_COLLECTION,
  useProductIndexQuery,
} from '@/commerce/products/queries/useProductIndexQuery';
import { Divider } from '@/components/ui/Divider';
import { PageContent } from '@/components/ui/PageContent';
import { type ListHandle, RecyclingList } from '@/components/ui/RecyclingList';
import { useRefresh } from '@/components/ui/ScrollView/useRefresh';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { fetchCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { CartItem } from '@/screens/bag/line/CartItem';
import { UndoList } from '@/screens/bag/undo/UndoList';
import { useUndoItems } from '@/screens/bag/undo/useUndoItems';
import { ProductCarousel } from '@/screens/product/carousel/ProductCarousel';
import { WishlistCarousel } from '@/screens/product/carousel/WishlistCarousel';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { Button } from './Button';
import { CartHeader } from './CartHeader';
import { GiftBagProductsList, useGiftBags } from './GiftBagProductsList';
import { OOSList } from './OOSList';

function EmptyCart() {
  const { open } = useNavigator();
  return (
    <View style={styles.emptyCart}>
      <Text textAlign="center" type="georgia-lg">
        {i18n.string(keys.cart.empty)}
      </Text>
      <Button onPress={() => open('/shop')} title={i18n.string(keys.cart.shopNow)} />
    </View>
  );
}

const styles = StyleSheet.create({
  afterLines: { paddingTop: 18 },
  emptyCart: { gap: 24, paddingBottom: 48, paddingHorizontal: 20, paddingTop: 40 },
  line: { gap: 18, paddingHorizontal: 20, paddingTop: 18 },
});

type Props = {
  /** The lines that can be bought. There may be hundreds. */
  availableItems: readonly CorlaCartItem[];
  /** The lines that must be removed before the checkout opens. */
  soldOutItems: readonly CorlaCartItem[];
  showBack: boolean;
  /** Where the Tab key and screen readers reach the checkout button, which is fixed below the list. */
  afterLines: ReactElement;
};

/** The scrolling part of the bag: its lines, and suggestions below them. */
export function CartItemList({ afterLines, availableItems, showBack, soldOutItems }: Props) {
  const { clearRestored, removeUndoItem, markRestored, addUndoItem, restoredProductId, undoItems } =
    useUndoItems();
  const { giftBags, isLoading } = useGiftBags();
  const { isRefreshing, refresh } = useRefresh(async () => {
    await fetchCart();
    refetchDiscounts().catch(logError);
  });
  const listRef = useRef<ListHandle>(null);
  // After "Remove All", the remaining lines are further up.
  const scrollToTop = () => listRef.current?.scrollToOffset({ offset: 0 });
  const isEmpty = availableItems.length + soldOutItems.length === 0;
  return (
    <RecyclingList
      footer={
        <>
          {afterLines}
          <PageContent>
            {!isEmpty && (
              <View style={styles.afterLines}>
                <GiftBagProductsList products={giftBags} />
              </View>
            )}
            <Suggestions isHidden={isLoading} />
          </PageContent>
        </>
      }
      getKey={({ id }) => id}
      header={
        <PageContent>
          <CartHeader showBack={showBack} />
          <UndoList items={undoItems} onEnd={removeUndoItem} onRestored={markRestored} />
          {soldOutItems.length > 0 && <OOSList items={soldOutItems} onRemoved={scrollToTop} />}
          {isEmpty && <EmptyCart />}
        </PageContent>
      }
      isRefreshing={isRefreshing}
      items={availableItems}
      // The shop puts a new line at the top, where the shopper looks for it.
      keepsScrollPosition={false}
      listRef={listRef}
      onRefresh={refresh}
      // Without a key, a recycled view would keep the image and the state of its previous line.
      renderItem={(item) => (
        <View key={item.id} style={styles.line}>
          <CartItem
            item={item}
            onItemDelete={addUndoItem}
            onRestored={item.productId === restoredProductId ? clearRestored : undefined}
          />
          <Divider />
        </View>
      )}
      showsVerticalScrollIndicator={false}
    />
  );
}

/**
 * Each carousel renders only after the content above it has loaded, so that it doesn't move under the shopper's finger.
 */
function Suggestions({ isHidden }: { isHidden: boolean }) {
  const { data, isLoading } = useProductIndexQuery({ categoryId: RECOMMENDATIONS_COLLECTION });
  if (isHidden) return null;
  const products = infiniteDataToData(data, (page) => page?.products) ?? [];
  return (
    <>
      <ProductCarousel
        gap={15}
        hasBottomButton
        products={products.filter(({ available }) => available)}
        title={i18n.string(keys.ymal.header)}
      />
      {!isLoading && <WishlistCarousel gap={15} />}
    </>
  );
}
