import { ReadingPlace } from '@platform/layout/readingPlace';
import { type Ref, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { refetchDiscounts } from '@/backend/loyalty/discounts/refetchDiscounts';
import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { PageContent } from '@/components/ui/PageContent/PageContent';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { fetchCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { GiftBagProductsList } from '@/screens/bag/giftBag/GiftBagProductsList';
import { useGiftBags } from '@/screens/bag/giftBag/useGiftBags';
import { CartItems } from '@/screens/bag/line/CartItems';
import { UndoList } from '@/screens/bag/undo/UndoList';
import { useUndoItems } from '@/screens/bag/undo/useUndoItems';
import { RecommendedProductCarousel } from '@/screens/product/carousel/RecommendedProductCarousel';
import { WishlistCarousel } from '@/screens/product/carousel/WishlistCarousel';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { Button } from './Button';
import { CartContext } from './CartContext';
import { CartHeader } from './CartHeader';
import { OOSList } from './OOSList';

function EmptyCart() {
  const { open } = useNavigator();
  const shopNow = i18n.string(keys.cart.shopNow);
  return (
    <View style={styles.invitation}>
      <Text textAlign="center" type="georgia-lg">
        {i18n.string(keys.cart.empty)}
      </Text>
      <Button accessibilityLabel={shopNow} onPress={() => open('/shop')} size="large" title={shopNow} />
    </View>
  );
}

const styles = StyleSheet.create({
  invitation: { gap: 24, paddingBottom: 48, paddingHorizontal: 20, paddingTop: 40 },
});

type Props = {
  cart: CorlaCart;
  showBack: boolean;
  /** Gets the place at which the footer is read. */
  afterLines: Ref<View>;
};

/** The part of the bag that scrolls: its lines, and suggestions below them. */
export function CartItemList({ afterLines, cart, showBack }: Props) {
  const dispatch = useDispatch();
  const { OOSItems } = use(CartContext);
  const { endUndo, noteReturn, offerUndo, returnedId, undoItems } = useUndoItems();
  const { giftBags, isLoading } = useGiftBags();
  const refresh = async () => {
    await fetchCart(dispatch);
    refetchDiscounts().catch(logError);
  };
  return (
    <ScrollView onRefresh={refresh} showsVerticalScrollIndicator={false}>
      <PageContent>
        <CartHeader showBack={showBack} />
        <UndoList items={undoItems} onEnd={endUndo} onReturn={noteReturn} />
        {cart.items.length ? (
          <>
            {OOSItems.length > 0 && <OOSList />}
            <CartItems onItemDelete={offerUndo} returnedId={returnedId} />
          </>
        ) : (
          <EmptyCart />
        )}
        <ReadingPlace ref={afterLines} />
        {cart.items.length > 0 && <GiftBagProductsList products={giftBags} />}
        <Suggestions isAwaited={isLoading} />
      </PageContent>
    </ScrollView>
  );
}

const MOST_SUGGESTED = 15;

/** Each carousel waits for the content above it, so that it is never pushed away from under a finger. */
function Suggestions({ isAwaited }: { isAwaited: boolean }) {
  const { data, isLoading } = useProductIndexQuery({ categoryId: 'cart', pageSize: MOST_SUGGESTED });
  if (isAwaited) return null;
  return (
    <>
      <RecommendedProductCarousel data={infiniteDataToData(data, (page) => page?.products) ?? []} />
      {!isLoading && <WishlistCarousel />}
    </>
  );
}
