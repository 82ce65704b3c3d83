import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/ui/Text/Text';
import { cleanText } from '@/core/utilities/text';
import { extractHandle } from '@/core/utilities/urls';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { type Brand, normalizeBrandName } from '@/screens/shop/Brands/brandNames';
import { FavoriteBrandHeart, useHeartColor } from '@/screens/shop/Brands/FavoriteBrandHeart';
import { useMenuBrands } from '@/screens/shop/Brands/useMenuBrands';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { createStyles, useStyles } from '@/theme/styles';
import { PIPDescription } from './PIPDescription';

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

/**
 * The title and description of a collection, above its products. For a search, the title is the keyword. Members can
 * mark brands as favorites.
 */
export function PIPListHeader({ productIndex }: { productIndex?: CorlaProductIndex }) {
  const { styles } = useStyles(stylesFactory);
  const isMember = useSelector(isAuthenticatedSelector);
  // For searches, `handle` is the keyword, which could also be a brand's name.
  const { fullCategoryId, handle, title = '' } = productIndex ?? {};
  return (
    <View style={styles.header}>
      {productIndex && (
        <View style={styles.row}>
          {isMember && fullCategoryId && handle && <BrandHeart handle={handle} />}
          <Text numberOfLines={fullCategoryId ? undefined : 2} style={styles.title} type="georgia-md">
            {cleanText(title)}
          </Text>
        </View>
      )}
      <PIPDescription productIndex={productIndex} />
    </View>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  header: { backgroundColor: systemBackgroundPrimary, padding: 20, rowGap: 10 },
  row: { alignItems: 'center', columnGap: 10, flexDirection: 'row' },
  title: { flexShrink: 1 },
}));
