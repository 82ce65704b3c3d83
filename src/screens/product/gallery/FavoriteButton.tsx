import { Image, StyleSheet } from 'react-native';
import { Loading } from '@/components/ui/Loading';
import { Pressable } from '@/components/ui/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { HeartFilled, HeartOutline } from '@/screens/product/icons/HeartIcons';
import { useHeart } from '@/screens/product/useHeart';
import { assetsImages } from '@/theme/images/assetsImages';

/** The heart in a gallery, which adds the product to the favorites or removes it. On some products it is an egg. */
export function FavoriteButton({ product }: { product: CorlaProduct }) {
  const { isFilled, loading, press } = useHeart(product);
  if (isFilled === undefined) return null;
  const Heart = isFilled ? HeartFilled : HeartOutline;
  const icon = product.metafields?.show_egg ? (
    <Image
      resizeMode="contain"
      source={isFilled ? assetsImages.easterEgg : assetsImages.easterEggInactive}
      style={styles.egg}
    />
  ) : (
    <Heart height={16} width={16} />
  );
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.favoriteBtn)}
      accessibilityRole="button"
      aria-selected={isFilled}
      disabled={loading}
      hitSlop={16}
      onPress={press}
      style={styles.corner}
    >
      {loading ? <Loading size="small" /> : icon}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 20, top: 20 },
  egg: { height: 40, width: 40 },
});
