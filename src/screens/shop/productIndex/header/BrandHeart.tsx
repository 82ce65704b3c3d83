import { extractHandle, normalizeBrandName } from '@/screens/shop/Brands/brandNames';
import { FavoriteBrandHeart } from '@/screens/shop/Brands/FavoriteBrandHeart';
import { useHeartColor } from '@/screens/shop/Brands/useHeartColor';
import { useMenuBrands } from '@/screens/shop/Brands/useMenuBrands';

/** A brand's collection may carry a number where its name was taken. */
const getCategoryFromHandle = (handle: string): string => normalizeBrandName(handle.replace(/-\d$/, ''));

/** Marks the brand whose collection this is as a member's favourite; nothing for other collections. */
export function BrandHeart({ handle }: { handle: string }) {
  const { brands, favoriteBrands } = useMenuBrands();
  const heartColor = useHeartColor();
  const category = getCategoryFromHandle(handle);
  const brand = brands?.find(({ url }) => normalizeBrandName(extractHandle(url) ?? '') === category);
  if (!brand || !heartColor) return null;
  return (
    <FavoriteBrandHeart
      brand={brand}
      color={heartColor}
      isFavorite={Boolean(favoriteBrands?.includes(brand))}
      size={14}
    />
  );
}
