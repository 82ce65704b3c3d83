import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { Image, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { setInWishlist } from '@/backend/loyalty/wishlist/setInWishlist';
import { Pressable } from '@/components/ui/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import type { CarouselItemProps } from './CarouselItem';

type Props = Partial<Pick<CarouselItemProps, 'event' | 'imageWidth'>> & {
  product: CorlaProduct;
  heartButtonStyle?: StyleProp<ViewStyle>;
  heartIconStyle?: StyleProp<ImageStyle>;
};

/** The heart that removes a product from the favorites. */
export function HeartButton({ event, heartButtonStyle, heartIconStyle, imageWidth = 0, product }: Props) {
  const { styles } = useStyles(stylesFactory);
  const isMember = useSelector(isAuthenticatedSelector);
  const { handleOnPress: remove, loading } = useAction('favorite-product', async () => {
    const isListed = await setInWishlist(product.id, false);
    // The next product moves to where a double tap has its second tap.
    if (!isListed) blockAccidentalPresses();
    if (event && !isListed) analytics.screen.logItemWishlistEvent(event, 'remove', product, isMember);
  });
  const hasEasterEggIcon = Boolean(product.metafields?.show_egg);
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.favoriteBtn)}
      accessibilityRole="button"
      aria-selected
      disabled={loading}
      hitSlop={14}
      onPress={() => remove()}
      style={[
        styles.button,
        { left: imageWidth - 26, opacity: loading ? 0.2 : 1 },
        hasEasterEggIcon && styles.bare,
        heartButtonStyle,
      ]}
    >
      <Image
        source={hasEasterEggIcon ? assetsImages.easterEgg : assetsImages.heartBlack}
        style={[hasEasterEggIcon ? styles.egg : styles.heart, heartIconStyle]}
      />
    </Pressable>
  );
}

const stylesFactory = createStyles(({ white }) => ({
  button: {
    alignItems: 'center',
    backgroundColor: white,
    borderRadius: 8,
    height: 16,
    justifyContent: 'center',
    position: 'absolute',
    top: 10,
    width: 16,
  },
  bare: { backgroundColor: 'transparent' },
  heart: { height: 10, width: 11 },
  egg: { height: 35, width: 35 },
}));
