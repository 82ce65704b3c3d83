import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/ui/Text/Text';
import { cleanText } from '@/core/utilities/text';
import { extractHandle } from '@/core/utilities/urls';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { normalizeBrandName } from '@/screens/shop/Brands/brandNames';
import { FavoriteBrandHeart } from '@/screens/shop/Brands/FavoriteBrandHeart';
import { useHeartColor } from '@/screens/shop/Brands/useHeartColor';
import { useMenuBrands } from '@/screens/shop/Brands/useMenuBrands';
import { isAuthenticatedSelector } from '@/state/selectors/auth';

/** The brand's name from its collection's handle, which may end with a number if the name was taken. */
const getCategoryFromHandle = (handle: string): string => normalizeBrandName(handle.replace(/-\d$/, ''));

/** Marks the brand of a collection as a member's favourite. Shown only for the collections of brands. */
function BrandHeart({ handle }: { handle: string }) {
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

/** A collection's title, or what was searched for. Members can mark a brand as a favourite. */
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
