import { extractHandle, normalizeBrandName } from '@/screens/shop/Brands/brandNames';
import { FavoriteBrandHeart } from '@/screens/shop/Brands/FavoriteBrandHeart';
import { useHeartColor } from '@/screens/shop/Brands/useHeartColor';
import { useMenuBrands } from '@/screens/shop/Brands/useMenuBrands';

/** The brand's name from its collection's handle, which may end with a number if the name was taken. */
const getCategoryFromHandle = (handle: string): string => normalizeBrandName(handle.replace(/-\d$/, ''));

/** Marks the brand of a collection as a member's favourite. Shown only for the collections of brands. */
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
