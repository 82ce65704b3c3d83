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

/**
 * Returns the brand of the collection with this handle. The handle may have a numeric suffix that the brand's lacks.
 */
function findBrand(brands: readonly Brand[], handle: string): Brand | undefined {
  const find = (name: string) =>
    brands.find(({ url }) => normalizeBrandName(extractHandle(url) ?? '') === normalizeBrandName(name));
  return find(handle) ?? find(handle.replace(/-\d$/, ''));
}

/** Toggles whether a collection's brand is a favorite. Renders nothing if the collection isn't a brand's. */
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

/** A collection's title, or the search keyword. Members can mark brands as favorites. */
export function PIPTitle({ productIndex }: { productIndex?: CorlaProductIndex }) {
  const isMember = useSelector(isAuthenticatedSelector);
  if (!productIndex) return null;
  // For searches, `handle` is the keyword, which could also be a brand's name.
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
