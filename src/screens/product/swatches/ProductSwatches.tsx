import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTitle, matchesProductId } from '@/commerce/products/lookUps';
import { availableProductsQuery } from '@/commerce/products/queries/availability';
import { Divider } from '@/components/ui/Divider';
import { Text } from '@/components/ui/Text/Text';
import { SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { SwatchButton } from './SwatchButton';

type Props = {
  product: CorlaProduct;
  onSwatchSelect: (swatch: ProductSwatch) => unknown;
  /** Shows a single row with the first colors, without the name of the product's own color. */
  isShort?: boolean;
  /** Reserves the row's height even without colors, so that adjacent products have the same height. */
  reserveSpace?: boolean;
  /** Whether the row is off-screen: it keeps its height, but renders no colors. */
  isOffscreen?: boolean;
};

const MAX_COLLAPSED = 4;
const ROW_HEIGHT = 32;

/** The colors that a product is available in. */
export function ProductSwatches({
  product,
  onSwatchSelect,
  isShort = false,
  reserveSpace,
  isOffscreen,
}: Props) {
  const { swatches = [] } = product;
  const handles = swatches.map((swatch) => swatch.product);
  const { data, isLoading } = useDefinedQuery(availableProductsQuery(handles), {
    enabled: handles.length > 0,
  });
  const available = swatches.filter((swatch) => data?.includes(swatch.product));
  const [, color] = getTitle(product.title);
  // A short row has a fixed height, so it can render after the images and prices around it.
  const canRenderColors = useDeferredValue(!isOffscreen, !isShort);
  // Reserves the row's height until the colors are known, so that the content below doesn't jump.
  const hasRow = isLoading || available.length > 0;
  if (!hasRow && !color) return null;
  if (!hasRow && reserveSpace) return <View style={{ height: ROW_HEIGHT }} />;

  const rendered = canRenderColors ? available : [];
  const visibleSwatches = isShort ? rendered.slice(0, MAX_COLLAPSED) : rendered;
  const isLook = product.productType === SHOPIFY_PRODUCT_TYPE.LOOK;
  return (
    <View>
      {!isShort && color !== '' && (
        <Text style={styles.color} type="proxima-regular-xs">
          {isLook ? color : `${i18n.string(keys.pdp.color)} ${color}`}
        </Text>
      )}
      {hasRow && (
        <View style={styles.row}>
          {visibleSwatches.map((swatch) => (
            <SwatchButton
              isSelected={matchesProductId(swatch.product)(product)}
              key={swatch.product}
              onSelect={onSwatchSelect}
              swatch={swatch}
            />
          ))}
          {rendered.length > visibleSwatches.length && (
            <Text type="proxima-regular-2xs">{`+${rendered.length - visibleSwatches.length}`}</Text>
          )}
        </View>
      )}
      {!isShort && (
        <View style={hasRow && styles.divided}>
          <Divider />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  color: { marginVertical: 18 },
  row: { alignItems: 'center', columnGap: 4, flexDirection: 'row', flexWrap: 'wrap', minHeight: ROW_HEIGHT },
  divided: { marginTop: 14 },
});
