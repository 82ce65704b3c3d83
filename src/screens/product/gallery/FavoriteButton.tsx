import { Image, StyleSheet } from 'react-native';
import { Loading } from '@/components/ui/Loading/Loading';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import { HeartFilled, HeartOutline } from '@/screens/product/icons/HeartIcons';
import { assetsImages } from '@/theme/images/assetsImages';

export type FavoriteIconVariant = 'default' | 'easterEgg';

type Props = {
  isFavorite: boolean;
  isLoading: boolean;
  onPress: () => void;
  variant?: FavoriteIconVariant;
};

/** The heart in a gallery, which adds the product to the favorites or removes it. */
export const FavoriteButton = ({ isLoading, onPress, ...iconProps }: Props) => (
  <Pressable
    accessibilityLabel={i18n.string(keys.accessibility.favoriteBtn)}
    accessibilityRole="button"
    aria-selected={iconProps.isFavorite}
    disabled={isLoading}
    hitSlop={16}
    onPress={onPress}
    style={styles.corner}
  >
    {isLoading ? <Loading size="small" /> : <Icon {...iconProps} />}
  </Pressable>
);

function Icon({ isFavorite, variant }: Pick<Props, 'isFavorite' | 'variant'>) {
  if (variant === 'easterEgg') {
    const source = isFavorite ? assetsImages.easterEgg : assetsImages.easterEggInactive;
    return <Image resizeMode="contain" source={source} style={styles.egg} />;
  }
  const Heart = isFavorite ? HeartFilled : HeartOutline;
  return <Heart height={16} width={16} />;
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 20, top: 20 },
  egg: { height: 40, width: 40 },
});
