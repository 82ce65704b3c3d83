import { Columns } from '@framework/engagement/blocks/layout/Columns';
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

/** Products in two columns. */
export function GridWallBlock({ containerStyle, deepLinkUrl, onBack, options, ...record }: Props) {
  const { isLoading, products } = useProducts(record);
  const { width } = useWindowDimensions();
  return (
    <View style={containerStyle}>
      <Columns
        items={products}
        renderCell={(product) => (
          <ProductTile deepLinkUrl={deepLinkUrl} key={product.productId} onBack={onBack} product={product} />
        )}
        columnGap={toNumber(options?.spaceBetweenHorizontal)}
        columns={2}
        rowGap={toNumber(options?.spaceBetweenVertical)}
        width={width - getHorizontalInsets(StyleSheet.flatten(containerStyle))}
      />
      {isLoading && <ProductsLoading />}
    </View>
  );
}
