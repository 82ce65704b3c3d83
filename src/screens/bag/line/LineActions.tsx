import { StyleSheet, View } from 'react-native';
import { setInWishlist } from '@/backend/loyalty/wishlist/setInWishlist';
import { Loading } from '@/components/ui/Loading';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { delayCheckoutUntil } from '@/customer/cart/pendingChanges';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import type { Quantity } from './useQuantity';

type Props = { item: CorlaCartItem; hideWishlist?: boolean; quantity: Quantity };

/** The buttons that remove a line, or move it to the favorites. */
export function LineActions({ hideWishlist = false, item: { product }, quantity }: Props) {
  const move = async () => {
    if (!product?.id) return;
    const pressedAt = performance.now();
    // The product leaves the bag only once it is a favorite.
    await setInWishlist(product.id, true);
    await quantity.change(0, pressedAt);
  };
  const moveToWishlist = useAction('move-to-wishlist', () => delayCheckoutUntil(move()));
  return (
    <View style={styles.row}>
      {hideWishlist ? (
        <View />
      ) : (
        <Action
          isBusy={moveToWishlist.loading}
          onPress={() => moveToWishlist.handleOnPress()}
          text={i18n.string(keys.wishlist.moveToFavourites)}
        />
      )}
      <Action onPress={quantity.remove} text={i18n.string(keys.cart.remove)} />
    </View>
  );
}

type ActionProps = { isBusy?: boolean; onPress: () => void; text: string };

function Action({ isBusy = false, onPress, text }: ActionProps) {
  return (
    <Pressable
      accessibilityLabel={text}
      accessibilityRole="button"
      aria-busy={isBusy}
      disabled={isBusy}
      hitSlop={14}
      onPress={onPress}
    >
      {isBusy ? (
        <Loading size="small" />
      ) : (
        <Text style={styles.action} type="proxima-regular-xs">
          {text}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', minHeight: 20 },
  action: { textDecorationLine: 'underline' },
});
