import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { changeFavoriteBrands } from '@/backend/loyalty/customer/preferences';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { Pressable } from '@/components/ui/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import { HeartFilled, HeartOutline } from '@/screens/product/icons';
import { runMutation } from '@/state/query/useCustomMutation';
import { addBrand, type Brand, removeBrand } from './brandNames';

/** Returns the color of a member's hearts, by tier. Undefined for guests, who have no favorite brands. */
export function useHeartColor(): string | undefined {
  const { data: membership } = useVoskCustomerQuery();
  const { isBlackTier, secondaryHexColor, tierColor } = useTierInfo();
  if (!membership) return undefined;
  return isBlackTier ? secondaryHexColor : tierColor;
}

type Props = { brand: Brand; color: string; isFavorite: boolean; size?: number };

/** Toggles whether a brand is one of the member's favorites. */
export function FavoriteBrandHeart({ brand, color, isFavorite, size = 16 }: Props) {
  const { handleOnPress, loading } = useAction('favorite-brand', () =>
    runMutation(['vosk', 'favorite-brands-set'], brand, () =>
      changeFavoriteBrands((brands) => (isFavorite ? removeBrand : addBrand)(brands, brand)),
    ),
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
