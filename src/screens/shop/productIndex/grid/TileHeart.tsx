import { Pressable, StyleSheet } from 'react-native';
import { useIsInWishlist } from '@/backend/loyalty/wishlist/useIsInWishlist';
import { useSetInWishlist } from '@/backend/loyalty/wishlist/useSetInWishlist';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { HeartFilled, HeartOutline } from '@/screens/product/icons/HeartIcons';
import { tellFailure } from '@/screens/product/tellFailure';

const SIZE = 13;

/** Puts a tile's product on the favourites, or takes it off them. */
export function TileHeart({ product }: { product: CorlaProduct }) {
  const isFavorite = useIsInWishlist(product.id);
  const { setInWishlist, setInWishlistIsPending } = useSetInWishlist({ product });
  if (isFavorite === undefined) return null;
  const Heart = isFavorite ? HeartFilled : HeartOutline;
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.favoriteBtn)}
      accessibilityRole="button"
      accessibilityState={{ selected: isFavorite }}
      disabled={setInWishlistIsPending}
      hitSlop={HIT_SLOP}
      onPress={() => void setInWishlist(isFavorite ? 'remove' : 'add').catch(tellFailure)}
      style={[styles.corner, setInWishlistIsPending && styles.pending]}
    >
      <Heart height={SIZE} width={SIZE} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  corner: { padding: 8, position: 'absolute', right: 0, top: 0 },
  pending: { opacity: 0.2 },
});
