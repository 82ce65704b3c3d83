import { getItemWidth } from '@framework/engagement/blocks/image/ImageGrid';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { ProductsLoading } from './ProductsLoading';
import { ProductTile, type TileRecord } from './ProductTile';
import { type ProductsRecord, useProducts } from './products';

type Props = ProductsRecord &
  Omit<TileRecord, 'priceStyle' | 'titleStyle'> & {
    containerStyle?: StyleProp<ViewStyle>;
    options?: { spaceBetweenHorizontal?: number | string; spaceBetweenVertical?: number | string };
  };

const COLUMNS = 2;

/** Products in two columns. */
export function GridWallBlock({ containerStyle, deepLinkUrl, onBack, options, ...record }: Props) {
  const products = useProducts(record);
  const { width } = useWindowDimensions();
  const room = width - getHorizontalInsets(StyleSheet.flatten(containerStyle));
  const columnGap = toNumber(options?.spaceBetweenHorizontal);
  if (!products) return <ProductsLoading />;
  return (
    <View style={containerStyle}>
      <View style={[styles.grid, { columnGap, rowGap: toNumber(options?.spaceBetweenVertical) }]}>
        {products.map((product, place) => (
          <ProductTile
            deepLinkUrl={deepLinkUrl}
            key={product.productId}
            onBack={onBack}
            product={product}
            width={getItemWidth(room, COLUMNS, columnGap, place)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
