/*
 * Draws a heart that shows whether a product is in the wishlist and flips that on a press.
 * `useDeferredValue` yields false in the first render and true in a deferred one after it, so the
 * image does not wait for the heart. The wishlist stays the source of truth: the button keeps no
 * state of its own.
 */
import { useDeferredValue } from 'react';
import { Image, StyleSheet } from 'react-native';
import { setInWishlist } from '@/backend/loyalty/wishlist/setInWishlist';
import { useIsInWishlist } from '@/backend/loyalty/wishlist/useIsInWishlist';
import { Loading } from '@/components/ui/Loading';
import { Pressable } from '@/components/ui/Pressable';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { assetsImages } from '@/theme/images/assetsImages';
import { HeartFilled, HeartOutline } from './icons';

type Props = { product: CorlaProduct; isOnTile?: boolean };

/**
 * The heart on a product's image, which adds the product to the favorites or removes it. In a gallery, some products
 * have an egg instead. Renders after the image.
 */
export const FavoriteButton = (props: Props) => useDeferredValue(true, false) && <Heart {...props} />;

function Heart({ isOnTile = false, product: { id, metafields } }: Props) {
  const isFilled = useIsInWishlist(id);
  // The press asks for the opposite of what was last drawn, not for a blind toggle.
  const { handleOnPress, loading } = useAction('favorite-product', () => setInWishlist(id, !isFilled));
  // Undefined means not known yet, unlike false, which draws an outline. Drawing nothing also
  // prevents a press that would act on an unknown state.
  if (isFilled === undefined) return null;
  const Icon = isFilled ? HeartFilled : HeartOutline;
  // The order matters: a tile returns first, so it gets neither the spinner nor the egg and shows
  // a pending press by fading to 0.2 instead.
  const renderIcon = () => {
    if (isOnTile) return <Icon height={13} width={13} />;
    if (loading) return <Loading size="small" />;
    if (!metafields?.show_egg) return <Icon height={16} width={16} />;
    const egg = isFilled ? assetsImages.easterEgg : assetsImages.easterEggInactive;
    return <Image resizeMode="contain" source={egg} style={styles.egg} />;
  };
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.favoriteBtn)}
      accessibilityRole="button"
      aria-selected={isFilled}
      disabled={loading}
      hitSlop={HIT_SLOP}
      onPress={() => handleOnPress()}
      style={[
        styles.button,
        isOnTile ? styles.onTile : styles.inGallery,
        isOnTile && loading && styles.pending,
      ]}
    >
      {renderIcon()}
    </Pressable>
  );
}

/**
 * The padding adds to the icon: on a tile the button measures 13 + 2 × 8 = 29, and with an egg 40
 * + 16 = 56.
 */
const styles = StyleSheet.create({
  button: { padding: 8, position: 'absolute' },
  onTile: { right: 0, top: 0 },
  inGallery: { right: 12, top: 12 },
  pending: { opacity: 0.2 },
  egg: { height: 40, width: 40 },
});
