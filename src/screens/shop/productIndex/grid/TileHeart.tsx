import { useDeferredValue } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { HeartFilled, HeartOutline } from '@/screens/product/icons/HeartIcons';
import { useHeart } from '@/screens/product/useHeart';

const SIZE = 13;

type Props = { product: CorlaProduct };

/** Adds a tile's product to the favorites, or removes it. Renders after the tile's image. */
export const TileHeart = (props: Props) => useDeferredValue(true, false) && <Heart {...props} />;

function Heart({ product }: Props) {
  const { isFilled, loading, press } = useHeart(product);
  if (isFilled === undefined) return null;
  const Icon = isFilled ? HeartFilled : HeartOutline;
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.favoriteBtn)}
      accessibilityRole="button"
      aria-selected={isFilled}
      disabled={loading}
      hitSlop={HIT_SLOP}
      onPress={press}
      style={[styles.corner, loading && styles.pending]}
    >
      <Icon height={SIZE} width={SIZE} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  corner: { padding: 8, position: 'absolute', right: 0, top: 0 },
  pending: { opacity: 0.2 },
});
