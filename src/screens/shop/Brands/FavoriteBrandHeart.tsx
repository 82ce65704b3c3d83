import { changeFavoriteBrands } from '@/backend/loyalty/customer/preferences';
import { Pressable } from '@/components/ui/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import { HeartFilled, HeartOutline } from '@/screens/product/icons/HeartIcons';
import { useCustomMutation } from '@/state/query/useCustomMutation';
import { addBrand, type Brand, removeBrand } from './brandNames';

type Props = { brand: Brand; color: string; isFavorite: boolean; size?: number };

/** Toggles whether a brand is one of the member's favorites. */
export function FavoriteBrandHeart({ brand, color, isFavorite, size = 16 }: Props) {
  const { mutateAsync: changeBrands } = useCustomMutation(
    ['vosk', 'favorite-brands-set'],
    changeFavoriteBrands,
  );
  const { handleOnPress, loading } = useAction('favorite-brand', () =>
    changeBrands((brands) => (isFavorite ? removeBrand : addBrand)(brands, brand)),
  );
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.favoriteBtn)}
      accessibilityRole="button"
      aria-selected={isFavorite}
      details={[brand.title]}
      disabled={loading}
      hitSlop={10}
      onPress={() => handleOnPress()}
      style={loading && PENDING}
    >
      {isFavorite ? (
        <HeartFilled fill={color} height={size} width={size} />
      ) : (
        <HeartOutline height={size} width={size} />
      )}
    </Pressable>
  );
}

const PENDING = { opacity: 0.2 };
