import { memo } from 'react';
import { View } from 'react-native';
import { CorlaFastImage } from '@/components/ui/CorlaFastImage/CorlaFastImage';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { useStoreFlag } from '@/core/store/flags';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { useProductBadge } from '@/screens/product/badge/getProductBadge';
import { ProductBadge } from '@/screens/product/badge/ProductBadge';
import { FavoriteButton } from '@/screens/product/FavoriteButton';
import { PriceText, WithPrice } from '@/screens/product/ProductPrice';
import { ProductSwatches } from '@/screens/product/swatches/ProductSwatches';
import { useSelectedColor } from '@/screens/product/swatches/useSelectedColor';
import { prefetchProduct, useOpenProduct } from '@/screens/product/useOpenProduct';
import { createStyles, useStyles } from '@/theme/styles';
import { getTileImage } from './tileImage';

type Props = {
  product: CorlaProduct;
  /** The width of the column. */
  cellWidth: number;
  /** The collection that the product is shown in. Undefined for search results. */
  categoryId?: string;
};

/**
 * The tile of a product in a list. Pressing a color shows the product in that color. Memoized, so that tiles don't
 * render again when the list grows.
 */
export const PIPProductItem = memo(function PIPProductItem({
  categoryId,
  cellWidth,
  product: originalProduct,
}: Props) {
  const { styles } = useStyles(stylesFactory);
  const { wishlist_enabled } = useStoreFlag('remoteConfig');
  const openProduct = useOpenProduct();
  const { product, selectColor } = useSelectedColor(originalProduct);
  const { productImageHeight, productImageResized, productImageWidth } = getTileImage(product, cellWidth);
  const size = { height: productImageHeight, width: productImageWidth };
  // Complete outfits are shown without title and price.
  const hasDetails = product.productType !== SHOPIFY_PRODUCT_TYPE.LOOK;
  const { badge, badgeText } = useProductBadge(product);
  const isSoldOut = badge === 'sold-out';
  const soldOut = i18n.string(keys.pdp.soldOutText);
  return (
    <WithPrice product={product}>
      {(price) => (
        <Pressable
          accessibilityLabel={product.title}
          accessibilityRole="link"
          details={hasDetails ? [isSoldOut ? soldOut : badgeText, price?.current, price?.reference] : []}
          onPress={() => openProduct(product, { categoryId })}
          onPressIn={() => prefetchProduct(product)}
          style={styles.tile}
        >
          <View style={size}>
            <CorlaFastImage
              recyclingKey={product.id}
              resizeMode="contain"
              source={productImageResized}
              style={[size, styles.image]}
            />
            {wishlist_enabled && <FavoriteButton isOnTile product={product} />}
            {hasDetails && isSoldOut && (
              <Text style={styles.soldOut} type="proxima-bold-3xs">
                {soldOut}
              </Text>
            )}
          </View>
          {hasDetails && (
            <View style={[styles.details, { width: productImageWidth }]}>
              {!isSoldOut && <ProductBadge product={product} />}
              <Text type="georgia-2xs">{product.newTitle || product.title}</Text>
              {price && <PriceText priceTextProps={PRICE_TEXT_PROPS} {...price} />}
              <ProductSwatches isShort onSwatchSelect={selectColor} product={product} reserveSpace />
            </View>
          )}
        </Pressable>
      )}
    </WithPrice>
  );
});

const PRICE_TEXT_PROPS = { type: 'proxima-regular-2xs' } as const;

const stylesFactory = createStyles(({ systemBackgroundHover, systemBackgroundPrimary }) => ({
  tile: { alignItems: 'center', rowGap: 8 },
  // Visible until the image has loaded.
  image: { backgroundColor: systemBackgroundHover },
  details: { rowGap: 4 },
  soldOut: {
    backgroundColor: systemBackgroundPrimary,
    bottom: 0,
    left: 0,
    paddingHorizontal: 6,
    paddingVertical: 3,
    position: 'absolute',
  },
}));
