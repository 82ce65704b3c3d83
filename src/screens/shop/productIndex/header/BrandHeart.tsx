import { Pressable } from 'react-native';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { HIT_SLOP } from '@/core/constants';
import { i18n, keys } from '@/i18n/i18n';
import { HeartFilled, HeartOutline } from '@/screens/product/icons/HeartIcons';
import { extractHandle, normalizeBrandName } from '@/screens/shop/Brands/brandNames';
import { useFavoriteBrand } from '@/screens/shop/Brands/useFavoriteBrand';
import { useMenuBrands } from '@/screens/shop/Brands/useMenuBrands';

/** A brand's collection may carry a number where its name was taken. */
const getCategoryFromHandle = (handle: string): string => normalizeBrandName(handle.replace(/-\d$/, ''));

/** Marks the brand whose collection this is as a member's favourite; nothing for other collections. */
export function BrandHeart({ handle }: { handle: string }) {
  const { brands, favoriteBrands } = useMenuBrands();
  const { canFavorite, savingId, toggleFavorite } = useFavoriteBrand();
  const { isBlackTier, secondaryHexColor, tierColor } = useTierInfo();
  const category = getCategoryFromHandle(handle);
  const brand = brands?.find(({ url }) => normalizeBrandName(extractHandle(url) ?? '') === category);
  if (!brand || !canFavorite) return null;
  const isFavorited = Boolean(favoriteBrands?.includes(brand));
  const isSaving = savingId === brand.id;
  return (
    <Pressable
      accessibilityLabel={i18n.string(keys.accessibility.favoriteBtn)}
      accessibilityRole="button"
      accessibilityState={{ selected: isFavorited }}
      disabled={isSaving}
      hitSlop={HIT_SLOP}
      onPress={() => toggleFavorite(brand)}
      style={isSaving && PENDING}
    >
      {isFavorited ? (
        <HeartFilled fill={isBlackTier ? secondaryHexColor : tierColor} height={SIZE} width={SIZE} />
      ) : (
        <HeartOutline height={SIZE} width={SIZE} />
      )}
    </Pressable>
  );
}

const SIZE = 14;
const PENDING = { opacity: 0.2 };
