import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTitle, matchesProductId } from '@/commerce/products/lookUps';
import { availableQuery } from '@/commerce/products/queries/availability';
import { Divider } from '@/components/ui/Divider/Divider';
import { Text } from '@/components/ui/Text/Text';
import { SHOPIFY_PRODUCT_TYPE } from '@/core/enums/products';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { SwatchButton } from './SwatchButton';

type Props = {
  product: CorlaProduct;
  onSwatchSelect: (swatch: ProductSwatch) => unknown;
  /** Names the color of the visible product. */
  showSelectedVariant?: boolean;
  showLessSwatches?: boolean;
  showDivider?: boolean;
  /** Takes up its place also when there is nothing to choose, so that rows of products are equally high. */
  reserveSpace?: boolean;
  /** Beyond the edge of the screen: the row keeps its place, with nothing rendered in it. */
  isFar?: boolean;
};

const FEW = 4;
const ROW_HEIGHT = 32;

/** The other colors in which a product can be bought. */
export function ProductSwatches({
  product,
  onSwatchSelect,
  showSelectedVariant,
  showLessSwatches,
  showDivider,
  reserveSpace,
  isFar,
}: Props) {
  const { swatches = [] } = product;
  const names = swatches.map((swatch) => swatch.product);
  const { data, isLoading } = useDefinedQuery(availableQuery(names), { enabled: names.length > 0 });
  const available = swatches.filter((swatch) => data?.includes(swatch.product));
  const [, color] = getTitle(product.title);
  // A single row has its room, and comes after the images and prices around it.
  const isDue = useDeferredValue(!isFar, !showLessSwatches);
  // The row keeps its room until the colors are known, so that nothing below it jumps.
  const hasRow = isLoading || available.length > 0;
  if (!hasRow && !color) return null;
  if (!hasRow && reserveSpace) return <View style={{ height: ROW_HEIGHT }} />;

  const rendered = isDue ? available : [];
  const shown = showLessSwatches ? rendered.slice(0, FEW) : rendered;
  const isLook = product.productType === SHOPIFY_PRODUCT_TYPE.LOOK;
  return (
    <View>
      {showSelectedVariant && color !== '' && (
        <Text style={styles.color} type="proxima-regular-xs">
          {isLook ? color : `${i18n.string(keys.pdp.color)} ${color}`}
        </Text>
      )}
      {hasRow && (
        <View style={styles.row}>
          {shown.map((swatch) => (
            <SwatchButton
              isSelected={matchesProductId(swatch.product)(product)}
              key={swatch.product}
              onSelect={onSwatchSelect}
              swatch={swatch}
            />
          ))}
          {rendered.length > shown.length && (
            <Text type="proxima-regular-2xs">{`+${rendered.length - shown.length}`}</Text>
          )}
        </View>
      )}
      {showDivider && (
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
