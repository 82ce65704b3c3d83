import { type ReactElement, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { refetchDiscounts } from '@/backend/loyalty/discounts/refetchDiscounts';
import {
  RECOMMENDATIONS_COLLECTION,
  useProductIndexQuery,
} from '@/commerce/products/queries/useProductIndexQuery';
import { PageContent } from '@/components/ui/PageContent';
import type { ListHandle } from '@/components/ui/RecyclingList';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { fetchCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { CartItems } from '@/screens/bag/line/CartItems';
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
  const shopNow = i18n.string(keys.cart.shopNow);
  return (
    <View style={styles.emptyCart}>
      <Text textAlign="center" type="georgia-lg">
        {i18n.string(keys.cart.empty)}
      </Text>
      <Button accessibilityLabel={shopNow} onPress={() => open('/shop')} size="large" title={shopNow} />
    </View>
  );
}

const styles = StyleSheet.create({
  afterLines: { paddingTop: 18 },
  emptyCart: { gap: 24, paddingBottom: 48, paddingHorizontal: 20, paddingTop: 40 },
});

type Props = {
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
  const refresh = async () => {
    await fetchCart();
    refetchDiscounts().catch(logError);
  };
  const listRef = useRef<ListHandle>(null);
  // After "Remove All", the remaining lines are further up.
  const scrollToTop = () => listRef.current?.scrollToOffset({ offset: 0 });
  const isEmpty = availableItems.length + soldOutItems.length === 0;
  return (
    <CartItems
      afterLines={afterLines}
      footer={
        <PageContent>
          {!isEmpty && (
            <View style={styles.afterLines}>
              <GiftBagProductsList products={giftBags} />
            </View>
          )}
          <Suggestions isHidden={isLoading} />
        </PageContent>
      }
      header={
        <PageContent>
          <CartHeader showBack={showBack} />
          <UndoList items={undoItems} onEnd={removeUndoItem} onRestored={markRestored} />
          {soldOutItems.length > 0 && <OOSList items={soldOutItems} onRemoved={scrollToTop} />}
          {isEmpty && <EmptyCart />}
        </PageContent>
      }
      items={availableItems}
      listRef={listRef}
      onItemDelete={addUndoItem}
      onRefresh={refresh}
      onRestored={clearRestored}
      restoredProductId={restoredProductId}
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
