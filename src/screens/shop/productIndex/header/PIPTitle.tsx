import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/ui/Text/Text';
import { cleanText } from '@/core/utilities/text';
import { extractHandle } from '@/core/utilities/urls';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { type Brand, normalizeBrandName } from '@/screens/shop/Brands/brandNames';
import { FavoriteBrandHeart } from '@/screens/shop/Brands/FavoriteBrandHeart';
import { useHeartColor } from '@/screens/shop/Brands/useHeartColor';
import { useMenuBrands } from '@/screens/shop/Brands/useMenuBrands';
import { isAuthenticatedSelector } from '@/state/selectors/auth';

/** The brand of the collection with this handle, which may end with a number that the brand's own handle lacks. */
function findBrand(brands: readonly Brand[], handle: string): Brand | undefined {
  const find = (name: string) =>
    brands.find(({ url }) => normalizeBrandName(extractHandle(url) ?? '') === normalizeBrandName(name));
  return find(handle) ?? find(handle.replace(/-\d$/, ''));
}

/** Marks the brand of a collection as a member's favorite. Shown only for the collections of brands. */
function BrandHeart({ handle }: { handle: string }) {
  const { brands = [], favoriteBrands } = useMenuBrands();
  const heartColor = useHeartColor();
  const brand = findBrand(brands, handle);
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

/** A collection's title, or what was searched for. Members can mark a brand as a favorite. */
export function PIPTitle({ productIndex }: { productIndex?: CorlaProductIndex }) {
  const isMember = useSelector(isAuthenticatedSelector);
  if (!productIndex) return null;
  // The handle of a search is its keyword, which may be a brand's name, too.
  const { fullCategoryId, handle, title = '' } = productIndex;
  return (
    <View style={styles.row}>
      {isMember && fullCategoryId && handle && <BrandHeart handle={handle} />}
      <Text numberOfLines={fullCategoryId ? undefined : 2} style={styles.title} type="georgia-md">
        {cleanText(title)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', columnGap: 10, flexDirection: 'row' },
  title: { flexShrink: 1 },
});
